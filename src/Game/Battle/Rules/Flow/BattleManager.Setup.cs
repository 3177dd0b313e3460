using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    private protected const int OpeningHand = 5;

    /// <summary>Adds a player; the second one starts the game. A life of 0 keeps the usual life.</summary>
    public virtual void EntryPlayer(int uid, string name, string title, int skin, int rank, int attr, int life, DeckData.Deck deck, Master.Card? extraCard)
    {
        var entry = CreatePlayer();
        entry.uid = uid;
        entry.name = name;
        entry.title = title;
        entry.skin = skin;
        entry.rank = rank;
        entry.attr = attr;
        if (life != 0)
        {
            entry.life = life;
        }

        entry.RegisterDeck(deck, extraCard);
        Enter(entry);
    }

    protected virtual Player CreatePlayer() => new(this);

    protected void Enter(Player entry)
    {
        player.Add(entry);
        if (player.Count >= PLAYER_NUM)
        {
            StartGame();
        }
    }

    /// <summary>Puts another player into a seat of a running battle.</summary>
    protected void ReplacePlayer(int pid, Player entry)
    {
        var other = player[1 - pid];
        entry.gid = pid;
        entry.enemy = other;
        other.enemy = entry;
        player[pid] = entry;
        currPlayer = player[currPlayerIdx];
    }

    public virtual void StartGame()
    {
        SeatPlayers();
        currPlayerIdx = rule.firstPlayerIdx;
        currPlayer = player[currPlayerIdx];
        drawNum = rule.drawType switch
        {
            Rule.DRAW_5 or Rule.DRAW_47 => OpeningHand,
            Rule.DRAW_7 => 7,
            _ => drawNum,
        };
        DispatchStartGame();
        player.ForEach(DealOpeningHand);
        drawNum = rule.drawType switch
        {
            Rule.DRAW_5 => 5,
            Rule.DRAW_7 => 7,
            Rule.DRAW_47 => 4,
            _ => drawNum,
        };
        SetTurnStartTime(-1);
    }

    /// <summary>
    /// A copy of the whole battle that goes on independently. It shares the listener and the log until the caller
    /// attaches a listener of its own and switches the copy to simulate mode.
    /// </summary>
    public virtual BattleManager Clone()
    {
        var copy = (BattleManager)MemberwiseClone();
        copy.rand = rand.Clone();
        copy.player = player.ConvertAll(p => p.Clone());
        copy.RefreshReference();
        copy.currPlayer = currPlayer is null ? null : copy.player[currPlayerIdx];
        return copy;
    }

    /// <summary>Gives the players and then their cards the ids by which records name them.</summary>
    private void SeatPlayers()
    {
        foreach (var p in player)
        {
            p.gid = gidCount++;
            p.enemy = player[1 - player.IndexOf(p)];
        }

        foreach (var p in player)
        {
            // Numbered before the shuffle: the ids follow the registered decks and give nothing away.
            foreach (var card in p.stack)
            {
                card.gid = gidCount++;
            }

            p.putNum = PRETURN_CARD_MAX;
            p.isPreTurn = rule.enablePreTurn;
            p.continueCount = rule.continueCount;
        }

        lastDeckGid = gidCount - 1;
    }

    private void DealOpeningHand(Player p)
    {
        var isFirst = p == player[0];
        if (!isFirst || !rule.disableShuffle)
        {
            p.Shuffle();
        }

        if (isFirst && rule.enableForceJoker)
        {
            p.PlaceJokerAfterOpeningHand();
        }

        p.ShuffleJokerTime();
        p.Draw(0, null, true);
    }

    private void RefreshReference()
    {
        foreach (var p in player)
        {
            p.RefreshReference(this, player[1 - player.IndexOf(p)]);
        }
    }
}

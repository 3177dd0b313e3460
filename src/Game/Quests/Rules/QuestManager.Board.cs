using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Rules;

public static partial class QuestManager
{
    /// <summary>The number of steps that walks as far as the way leads, over forts too.</summary>
    private const int ToTheEnd = -1;

    public delegate void OnCompleteStartRoulette(int rltId, int position, int moveStep);

    public static QuestMap? MakeMap(int id, BoardData boardData) => QuestData.Get(id) is { } quest
        ? new(boardData.GetWidth(), boardData.GetHeight(),
            boardData.blocks.Select(type => new BlockInfo(type == BoardData.TYPE_RANDOM ? LotteryBlock(quest) : type)))
        : null;

    public static int LotteryBlock(QuestData questData) =>
        Draw([.. questData.boardParams.randomBlockTables.Select(static entry => (entry.Key, entry.Value))]);

    public static int LotteryMob(int listId) => Draw([.. MobAppearData.Get(listId).Select(static mob => (mob.id, mob.ratio))]);

    public static bool Lot(int ratio) => ratio != 0 && Rand(QuestData.MAX_RATIO) < ratio;

    /// <summary>Plays a whole turn: spins the wheel and lets its pocket act. A switched wheel lasts for one spin.</summary>
    public static void StartRoulette(OnCompleteStartRoulette callback)
    {
        var rltId = localData.RouletteId;
        localData.RouletteId = Current.rltId;
        var position = Rand(RouletteData.POCKET_MAX);
        var moveStep = RouletteData.Get(rltId).GetPocket(position) is { } pocket ? PocketAction(pocket) : 0;
        Save();
        callback(rltId, position, moveStep);
    }

    [Vocabulary]
    public static bool CanGo(int x, int y, Vector2Int prevPos) => GetMap().CanGo(new(x, y), prevPos);

    /// <summary>Walks the piece, lets the square where it stops act, and tells how far it came.</summary>
    public static int MovePlayer(int step)
    {
        if (step == 0)
        {
            return 0;
        }

        // A ring has no end: there the walk is over when it would only repeat itself.
        HashSet<(Vector2Int, Vector2Int)> seen = [];
        bool GoesOn(int walked) =>
            step == ToTheEnd ? seen.Add((GetPos(), GetPrevPos())) : walked < step && CurrentBlock.id != BoardData.TYPE_FORT;

        var walked = 0;
        while ((walked == 0 || GoesOn(walked)) && GetMap().GetNext(GetPos(), GetPrevPos()) is { } next)
        {
            SetPos(next);
            walked++;
        }

        BlockAction();
        return walked;
    }

    /// <summary>Lets the square under the piece act, which it does at every stop.</summary>
    public static void BlockAction()
    {
        var quest = Current;
        switch (CurrentBlock.id)
        {
            case >= BoardData.TYPE_RLT1 and <= BoardData.TYPE_RLT3:
                localData.RouletteId = quest.GetRoulette(CurrentBlock.id - BoardData.TYPE_RLT1 + 1);
                break;
            case BoardData.TYPE_NORMAL:
                AddItem(ItemIds.ID_GOLD, quest.boardParams.gold);
                break;
            case BoardData.TYPE_BOX or BoardData.TYPE_GOLD_BOX:
                AddBox(BOX_NORMAL, 1);
                break;
            case BoardData.TYPE_HEAL:
                HealLife(quest.boardParams.heal);
                break;
            case BoardData.TYPE_BOSS:
                EnterBattle(quest.bossId);
                break;
            case BoardData.TYPE_RAID:
                EnterBattle(quest.raidId);
                break;
            case BoardData.TYPE_FORT when Lot(quest.fortBossRatio):
                EnterBattle(quest.fortBossId);
                break;
            case BoardData.TYPE_FORT or BoardData.TYPE_MONSTER:
                EnterBattle(LotteryMob(quest.mobListId));
                break;
        }

        CurrentBlock.isGet = true;
        GameLog.Info(GetMap().ToJson().ToString());
    }

    /// <summary>Gives the number of squares walked.</summary>
    private static int PocketAction(RouletteData.Pocket pocket)
    {
        var (args, walked) = (pocket.args, 0);
        (string Log, Action Act) effect = pocket.func switch
        {
            PocketFunction.FUNC_GO => ($"Go {args[0]}", () => walked = MovePlayer(args[0])),
            PocketFunction.FUNC_ITEM => ($"Item {args[0]} {args[1]}", () => AddItem(args[0], args[1])),
            PocketFunction.FUNC_TREASURE_BOX => ($"Box {args[0]} {args[1]}", () => AddBox(args[0], args[1])),
            PocketFunction.FUNC_HEAL => ($"Heal {args[0]}", () => HealLife(args[0])),
            PocketFunction.FUNC_MOB => ("Mob ", () => EnterBattle(LotteryMob(Current.mobListId))),
            PocketFunction.FUNC_RAID => ("Raid ", () => EnterBattle(Current.raidId)),
        };
        GameLog.Info(effect.Log);
        effect.Act();
        return walked;
    }

    /// <summary>One of the values, by weight; 0 when none has any.</summary>
    private static int Draw(List<(int Value, int Weight)> table)
    {
        var lot = Rand(table.Sum(static entry => entry.Weight));
        return table.Find(entry => entry.Weight >= 1 && (lot -= entry.Weight) < 0).Value;
    }
}

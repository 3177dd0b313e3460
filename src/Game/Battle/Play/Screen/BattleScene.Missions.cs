using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>False on screens that only show the moves of others: these ask for no choices and earn no missions.</summary>
    protected virtual bool IsLive => true;

    /// <summary>The kind of battle under which missions count.</summary>
    public virtual int GetBattleType() => 0;

    /// <summary>Counts a deed of the own player; without a player it is taken for one.</summary>
    public void ForwardMission(int func, BattleManager.Player? player, Master.Card? card = null)
    {
        if (Counts(player))
        {
            UserMissionProgress.ForwardMission(func, card is null ? [GetBattleType()] : [GetBattleType(), KindOf(card), card.GetRace()]);
        }
    }

    public void ForwardMission(int func, BattleManager.Player? player, int y)
    {
        if (Counts(player))
        {
            UserMissionProgress.ForwardMission(func, GetBattleType(), y);
        }
    }

    public void ForwardMissionProgress(int func, BattleManager.Player? player, int progress)
    {
        if (Counts(player))
        {
            UserMissionProgress.ForwardMissionProgress(func, GetBattleType(), progress);
        }
    }

    // What saved records do was counted when it was played.
    private bool Counts(BattleManager.Player? player) => IsLive && !disableRefresh && (player is null || IsSelf(player));

    private static int KindOf(Master.Card card) =>
        card.IsSummon() ? UserMissionProgress.CARD_ONE_PAIR + 1 - card.GetPokerHandLv()
        : !card.IsMonster() ? card.GetType()
        : card.IsHighNumber() ? UserMissionProgress.CARD_HIGH_NUMBER
        : UserMissionProgress.CARD_LOW_NUMBER;
}

using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Master.SystemVoiceData.ID;
using static Quorvel.Game.Master.TutorialData;

namespace Quorvel.Game.Battle.Play;

/// <summary>
/// The first battle, with lectures, pointing hands and a voice that cheers the player on. The guidance refuses nothing: any
/// legal move is played as in every other battle.
/// </summary>
public sealed partial class SceneTutorialBattle : NpcBattle
{
    private const int NoLesson = 0;

    private TutorialPointers _pointers = null!;
    private View preTurnNavi = null!;
    private View[] redrawNavi = [];

    /// <summary>The lecture whose lesson is running.</summary>
    private int naviState;

    /// <summary>How many steps of that lesson are done.</summary>
    private int naviSeq;

    protected override int DefaultMonsterId => 1001;

    /// <summary>Which of the three summons that the stacked deck brings is due in this turn; 0 for none.</summary>
    private int SummonStage => battleManager.GetTurnCount() switch { 7 => 1, 9 => 2, 11 => 3, _ => 0 };

    private IEnumerable<CardView> PlayableCards => GetHandView().Cards.Where(static card => card.IsPlayable());

    private Unit? EnemySummon => fieldView[1].Units.FirstOrDefault(static unit => unit.GetCard()!.IsSummon());

    /// <summary>Points at the turn's end when nothing else is left to do or to learn.</summary>
    public override void RefreshPlayableMark()
    {
        base.RefreshPlayableMark();
        var isTeaching = _pointers.ShowsDrag || (naviState == ID_BATTLE_SUMMON && battleManager.CanSummon());
        if (IsState(stateTurnPlay) && btnTurnEnd.IsPlayable() && !isTeaching && !battleManager.IsEnd())
        {
            _pointers.ShowTap(btnTurnEnd, 200);
        }
    }

    public override void onDraw(BattleManager.Player player, BattleManager.Card card, bool addHand)
    {
        base.onDraw(player, card, addHand);
        Guide(CheckSpellTrigger);
    }

    public override void onSpell(BattleManager.Player player, BattleManager.Card card, bool isEnd)
    {
        base.onSpell(player, card, isEnd);
        if (isEnd)
        {
            Guide(CheckSpellTrigger);
        }
    }

    public override void onPutField(BattleManager.Player player, BattleManager.Card card)
    {
        base.onPutField(player, card);
        if (battleManager.IsSelf(player) && !battleManager.IsPreTurn())
        {
            // The new unit's highlight comes a frame after its effect.
            Guide(() => Guide(AfterPut));
        }
    }

    public override void onAttack(BattleManager.Player player, BattleManager.Card card, int damage, bool isCounter)
    {
        base.onAttack(player, card, damage, isCounter);
        if (battleManager.IsSelf(player) && !isCounter)
        {
            Guide(() => AfterAttack(card));
        }
    }

    public override void onSummon(BattleManager.Player player, BattleManager.Card card, int handLv, List<BattleManager.Card> hands)
    {
        base.onSummon(player, card, handLv, hands);
        Guide(() => SayLater(SummonStage switch
        {
            1 => [TUTORIAL_ATTACK_5],
            2 => [TUTORIAL_ATTACK_6],
            3 => [TUTORIAL_SUCCESS_7, TUTORIAL_ATTACK_3],
            _ => [],
        }));
    }

    public override void onGameResult(BattleManager.Player player)
    {
        base.onGameResult(player);
        HidePointers();
        if (battleManager.IsSelf(player) && effector.IsEnabled())
        {
            effector.Wait(static () => Say(TUTORIAL_WIN));
        }
    }

    protected override BattleManager CreateManager() => new TutorialBattleManager(this);

    protected override void PrepareBattle()
    {
        base.PrepareBattle();
        statePreTurn = new StatePreTurn(this);
        stateTurnPlay = new StateTurnPlay(this);
        stateSelectTarget = new StateSelectTarget(this);
        EnableQuestTutorial(false);
        Need<View>("MenuCorner").SetVisible(false);
        _pointers = new(this);
        preTurnNavi = _pointers.Add(new View("tutorial/ui/UI_TT_50007000_PreTurnNavigation"));
        redrawNavi = [_pointers.Add(new View("tutorial/ui/UI_TT_50005000_Wording")), _pointers.Add(new View("tutorial/ui/UI_TT_50005100_Wording"))];
    }

    /// <summary>Speaks lines one after another, in the place of whatever is being said.</summary>
    private static void Say(params SystemVoiceData.ID[] lines)
    {
        if (lines is [var first, .. var rest])
        {
            Sound.PlaySysVoice(SystemVoiceData.Get(first), () => Say(rest));
        }
    }

    private void SayLater(params SystemVoiceData.ID[] lines) => Later(1000, () => Say(lines));

    /// <summary>Takes a step of guidance once the table has caught up, if it is then the player's move.</summary>
    private void Guide(Action step)
    {
        if (effector.IsEnabled())
        {
            effector.Wait(() =>
            {
                if (IsState(stateTurnPlay) && !battleManager.IsEnd())
                {
                    step();
                }
            });
        }
    }

    /// <summary>Shows a lecture that has not been given yet, and begins its lesson when it has been read.</summary>
    private void Teach(int lecture, Action point, params SystemVoiceData.ID[] lines) => Tutorial.Trigger(lecture, true, isShown =>
    {
        if (isShown)
        {
            (naviState, naviSeq) = (lecture, 0);
            HidePointers();
            point();
            Say(lines);
        }
    });

    /// <summary>Goes on to the next step when the lesson stands at this one.</summary>
    private bool Advance(int lesson, int step)
    {
        var isDue = naviState == lesson && naviSeq == step;
        naviSeq += isDue ? 1 : 0;
        return isDue;
    }

    private void HidePointers()
    {
        _pointers.HideTap();
        _pointers.HideDrag();
    }
}

/*
 * Carries out the moves that the Adviser picks, with the same drags, clicks and presses that
 * random play uses. Move calls one of three methods here, by the state of the battle, when
 * IsAdvised is set; IsPassive has no say then. The Adviser names cards and units by gid, and each
 * gid is looked up among the views shown at that moment.
 */
using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;

namespace Quorvel.Support;

public sealed partial class ScreenFighter
{
    /// <summary>Plays to win: the moves are the <see cref="Adviser"/>'s, and not left to chance.</summary>
    public bool IsAdvised { get; set; }

    private void PrepareAsAdvised()
    {
        var cards = Screen.GetHandView().Cards.Where(static card => card.IsPlayable()).ToList();
        if (Adviser.Opening(cards.Select(static card => card.GetCard())) is { } best)
        {
            Play(cards.First(card => card.GetGid() == best.gid));
        }
        else
        {
            Press(Screen.btnOk);
        }
    }

    private void PlayAsAdvised()
    {
        var (deed, gid) = Adviser.Move(Screen.battleManager);
        Unit OwnUnit() => Screen.GetFieldView().Units.First(unit => unit.GetGid() == gid);
        switch (deed)
        {
            case Deed.Put:
                Play(Screen.GetHandView().Cards.First(card => card.GetGid() == gid));
                break;
            case Deed.Summon:
                Press(Screen.btnSummon);
                break;
            case Deed.Buff:
                OfferBuff(OwnUnit());
                break;
            case Deed.Attack:
                Hold(PointOn(OwnUnit()), ScreenObjects.Area.Centre);
                // The Adviser is asked only while the drag is held, as PointOn finds a gid only
                // among highlighted targets.
                Drop(PointOn(Adviser.Answer(Screen.battleManager)[0]));
                break;
            default:
                Press(Screen.btnTurnEnd);
                break;
        }
    }

    private void ChooseAsAdvised()
    {
        // Read before the clicks, which may end the choice: a mask of one target gets no button
        // press afterwards.
        var (mode, isSingle) = (Screen.stateSelectTarget.GetMode(), Screen.GetSelfPlayer().GetSelectMask()!.GetCount() == 1);
        foreach (var gid in Adviser.Answer(Screen.battleManager))
        {
            host.Click(PointOn(gid));
        }

        if (!isSingle)
        {
            Press(mode == BattleManager.SELECT_SUMMON ? Screen.btnSummon : Screen.btnOk);
        }
    }

    private static Vector2 PointOn(int gid) => PointOn(Selectable().First(target => target.Gid == gid).Object);
}

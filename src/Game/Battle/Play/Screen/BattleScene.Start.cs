using Quorvel.Engine.Drawing;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    private const int PictureCheckMsec = 100;
    private const int PictureChecks = 30;

    // The result came from saved records and has been counted when it was played.
    private bool _wasOverAtStart;

    public virtual void onReady()
    {
        battleManager.SetRule(new() { disableShuffle = disableShuffle });
        Loading.StopLoading();
    }

    public virtual void onStartGame()
    {
        InitializePlayer();
        effector.Intro(() => effector.Wait(ChangeInitialState));
        PlayBgm();
    }

    /// <summary>
    /// The start of a battle that is under way already: behind the loading picture the table follows what the engine
    /// reports in this frame and during <paramref name="runRecords"/>, and play goes on from there.
    /// </summary>
    protected void CatchUp(Action? runRecords)
    {
        InitializePlayer();
        disableRefresh = true;
        effector.SetEnabled(false);
        Loading.StartLoading(true);
        Later(0, () =>
        {
            runRecords?.Invoke();
            effector.Intro(() => effector.Wait(() =>
            {
                // Cards and units that came without animation have no pictures yet, and those are sent for by the next frame.
                effector.RefreshAllCard();
                Later(0, () => AwaitPictures(PictureChecks));
            }));
        });

        // A slow machine needs a moment for a whole table, which would show bare until then.
        void AwaitPictures(int checks)
        {
            if (FrameDrawing.LacksPictures && checks > 0)
            {
                Later(PictureCheckMsec, () => AwaitPictures(checks - 1));
            }
            else
            {
                GoOn();
            }
        }

        void GoOn()
        {
            effector.SetEnabled(true);
            disableRefresh = false;
            RefreshPlayableMark();
            RefreshDeckInfo(null);
            PlayBgm();
            ChangeInitialState();
            Loading.StopLoading();
        }
    }

    /// <summary>Enters the state in which the engine stands.</summary>
    protected virtual void ChangeInitialState()
    {
        disableChangeState = false;
        btnMenu.SetEnabled(true);
        if (battleManager.IsEnd())
        {
            _wasOverAtStart = true;
            onGameResult(battleManager.GetWinPlayer()!);
        }
        else if (battleManager.IsPreTurn())
        {
            ChangeState(GetSelfPlayer().isPreTurn ? statePreTurn : stateTurnEnd);
        }
        else if (!battleManager.IsSelfTurn())
        {
            effector.Restart(() => ChangeState(stateTurnWait));
        }
        else if (battleManager.IsDuringTurn())
        {
            effector.Restart(ResumeOwnTurn);
        }
        else
        {
            // Waiting starts the turn, except on a screen that only watches and enters no such state.
            ChangeState(stateTurnWait);
        }
    }

    private void ResumeOwnTurn()
    {
        ChangeState(stateTurnPlay);
        if (!IsState(stateTurnPlay))
        {
            return;
        }

        switch (battleManager.GetSelectMode())
        {
            case BattleManager.SELECT_NONE:
                break;
            case BattleManager.SELECT_SPELL or BattleManager.SELECT_SKILL or BattleManager.SELECT_JOKER_TIME when _choice is not null:
                Offer(_choice);
                break;
            default:
                battleManager.CancelSelect();
                break;
        }
    }
}

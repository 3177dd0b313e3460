/*
 * Leads a new player from the choice of a character to the tutorial: a tap opens
 * CharacterConfirmDialog, its yes opens PlayerNameDialog, and the name goes to UserData.Register.
 * The choice travels as an argument from step to step, so the scene keeps no state and the name
 * can be asked for again.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Home;

/// <summary>A new player chooses one of two characters and a name.</summary>
public sealed class SceneSignup : HomeSceneBase
{
    private const int CHARACTER_NUM = 2;

    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(false);
        SetEnterAnimation(null);
        SetExitAnimation(null);
        for (var i = 1; i <= CHARACTER_NUM; i++)
        {
            // The handlers run long after the loop. Without this copy they would share i, and both
            // buttons would report 3.
            var character = i;
            Need<ButtonView>("BtnCharacter" + character).SetOnClickListener(_ => ConfirmCharacter(character));
        }

        Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.CHARACTER_SELECT));
        // Takes down the overlay that SceneTitle put up when the master data had loaded.
        Loading.StopLoading();
    }

    protected override void onResume()
    {
        base.onResume();
        ShowHeader(false);
        ShowTab(false);
    }

    protected override void onBackPressed() => StartScene("Title", null, 0);

    protected override void RefreshPlayerStatus()
    {
        // There is no player yet.
    }

    private void ConfirmCharacter(int character)
    {
        var dialog = DialogController.ShowDialog<CharacterConfirmDialog>();
        dialog.SetCharacter(character);
        dialog.SetOnPositiveClickListener(() => InputPlayerName(character));
    }

    private void InputPlayerName(int charId)
    {
        var dialog = DialogController.ShowDialog<PlayerNameDialog>();
        // Register's last callback opens the name dialog anew with the same character, so that
        // choice is not lost.
        dialog.SetOnCloseListener(name =>
            UserData.Register(charId, name, StartTutorial, () => InputPlayerName(charId)));
    }

    private void StartTutorial() => QuestManager.EnterTutorial(() =>
    {
        // The board takes the overlay down when it is built.
        Loading.StartLoading(true);
        StartScene("scene/TutorialBoardGame", new Intent().Set("questId", QuestManager.GetId()), 0);
    });
}

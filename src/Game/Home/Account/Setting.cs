/*
 * Lets the player type a new name and leaves the screen through Finish, which is passed to
 * SetUserName as its callback; the box is filled with the present name once the user data has
 * loaded.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>A screen of its own for changing the player's name.</summary>
public sealed class Setting : HomeSceneBase
{
    protected override void onCreate()
    {
        base.onCreate();
        var editText = Need<EditText>("TextBox");
        var button = Need<ButtonView>("BtnOk");
        button.SetOnClickListener(_ => UserData.SetUserName(editText.GetText(), Finish));
        editText.ConfirmWith(button);
        editText.Limit(UserData.PLAYER_NAME_MAX, Need<TextView>("TxtMessage"), button);
        UserData.Load(() => editText.SetText(UserData.GetName()));
    }

    protected override void onResume()
    {
        base.onResume();
        // Must follow the base call, which sets the title to null on every resume.
        SetTitle("名前変更");
    }
}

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
        Need<ButtonView>("BtnOk").SetOnClickListener(_ => UserData.SetUserName(editText.GetText(), Finish));
        UserData.Load(() => editText.SetText(UserData.GetName()));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("名前変更");
    }
}

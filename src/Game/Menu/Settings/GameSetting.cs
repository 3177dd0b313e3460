using Quorvel.Game.Framework;
using Quorvel.Game.Home;

namespace Quorvel.Game.Menu;

/// <summary>A page of settings that has none of its own and says where they are.</summary>
public sealed class GameSetting : HomeSceneBase
{
    protected override void onCreate()
    {
        base.onCreate();
        Need<ButtonView>("btnOK").SetOnClickListener(_ => Finish());
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("設定");
    }
}

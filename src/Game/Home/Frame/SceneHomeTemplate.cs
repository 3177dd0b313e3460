namespace Quorvel.Game.Home;

/// <summary>The least that a screen with header and footer needs; a new one starts as a copy of this.</summary>
[Vocabulary]
public sealed class SceneHomeTemplate : HomeSceneBase
{
    protected override void onResume()
    {
        base.onResume();
        SetTitle(null);
        SetCurrentTabButton(HomeUI.TAB_HOME);
        EnableBackKey(true);
    }
}

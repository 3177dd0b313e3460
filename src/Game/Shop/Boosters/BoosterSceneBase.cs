using Quorvel.Game.Home;

namespace Quorvel.Game.Shop;

/// <summary>Base of the home-style screens around boosters, which share their music.</summary>
public abstract class BoosterSceneBase : HomeSceneBase
{
    public const string Music = "bgm_org_01";

    protected override void onCreate()
    {
        base.onCreate();
        SetBgm(Music);
    }
}

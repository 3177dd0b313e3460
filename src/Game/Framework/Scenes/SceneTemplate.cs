namespace Quorvel.Game.Framework;

/// <summary>The least that a screen without header and footer needs; a new one starts as a copy of this.</summary>
[Vocabulary]
public sealed class SceneTemplate : SceneBase
{
    protected override void onCreate()
    {
        base.onCreate();
        AllowSceneStack(false);
        EnableBackKey(false);
    }
}

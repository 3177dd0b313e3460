using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>The same people and monsters as half figures, for moments that fill the screen. It is hidden while it shows nobody.</summary>
public sealed class SkinFigure : SkinIcon
{
    /// <summary>Face to face with an opponent.</summary>
    public const int POSE_DUEL = 0;
    public const int POSE_VICTORY = 1;
    public const int POSE_DEFEAT = 2;

    public SkinFigure(SceneObject obj) : base(obj) => SetVisible(false);

    private protected override void Show(string name, string portrait, int pose)
    {
        SetTexture(AssetManager.Load<Texture>($"figure/{name}_{pose:00}"));
        SetVisible(GetTexture() is not null);
    }
}

using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>The band with the quest's name that opens a board.</summary>
public sealed class BoardStartEffect : View
{
    public BoardStartEffect(SceneObject obj) : base(obj) => SetVisible(false);

    public void SetTitle(string title, string subTitle)
    {
        Write("Text01", title);
        Write("Text02", subTitle);
    }

    public void Play(Action? callback) => this.PlayOnce(callback);
}

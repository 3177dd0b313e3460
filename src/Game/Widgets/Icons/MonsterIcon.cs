namespace Quorvel.Game.Widgets;

/// <summary>The face of an opponent in the rows of quests.</summary>
public class MonsterIcon : SkinIcon
{
    public MonsterIcon() => SetName(nameof(MonsterIcon));

    public MonsterIcon(SceneObject obj) : base(obj)
    {
    }
}

using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Views;

namespace Quorvel.Support;

public sealed partial class ScreenFighter
{
    /// <summary>The middle of a card, unit, avatar or button, where players aim. Nothing may lie over it.</summary>
    public static Vector2 PointOn(SceneObject item) => IsInReach(item, out var middle) ? middle : throw new InvalidOperationException(
        $"{ScreenObjects.PathOf(item)} cannot be touched: {string.Join(", ", ScreenObjects.At(middle).Select(ScreenObjects.PathOf))} at {middle}.");

    /// <summary>Whether a player could touch it there.</summary>
    public static bool IsInReach(SceneObject item, out Vector2 middle)
    {
        middle = ScreenObjects.CentreOf(item.Transform is RectTransform ? item : item.Transform.FindBelow("Image") ?? item);
        return ScreenObjects.Area.Contains(middle) && ScreenObjects.At(middle) is [var top, ..] && top.Transform.IsWithin(item.Transform);
    }

    /// <summary>Begins a drag and keeps the finger down.</summary>
    public void Hold(Vector2 from, Vector2 to)
    {
        PointerDispatcher.Down(0, from);
        host.Advance(0);
        // The way is long enough for a drag even where both points are one.
        PointerDispatcher.Move(0, from + new Vector2(0, Display.Height / 20f));
        host.Advance(0);
        PointerDispatcher.Move(0, to);
        host.Advance(0);
    }

    public void Drop(Vector2 point)
    {
        PointerDispatcher.Move(0, point);
        host.Advance(0.1f);
        PointerDispatcher.Up(0, point);
        host.Advance(0);
    }

    /// <summary>Presses a button of the table once it has swung in.</summary>
    public void Press(TableButton button)
    {
        host.Advance(0.4f);
        host.Click(PointOn(button.Need<Game.Framework.View>("Button")));
    }

    /// <summary>Where the things lie that are highlighted as targets.</summary>
    public static List<Func<Vector2>> Targets() => [.. Selectable().Select(static target => (Func<Vector2>)(() => PointOn(target.Object)))];

    private static List<(int Gid, SceneObject Object)> Selectable()
    {
        var boss = ScreenObjects.All().Select(static item => item.Get<Game.Framework.ObjectWrapperComponent>()?.GetObject()).OfType<UnitBoss>();
        return
        [
            .. Screen.playerView.Where(static player => player is not BossView && player.IsSelectable()).Select(static player => (player.GetGid(), (SceneObject)player)),
            .. Screen.handView.SelectMany(static hand => hand.Cards).Where(static card => card.IsSelectable()).Select(static card => (card.GetGid(), (SceneObject)card)),
            .. Screen.fieldView.SelectMany(static row => row.Units).Concat(boss).Where(static unit => unit.IsSelectable()).Select(static unit => (unit.GetGid(), (SceneObject)unit)),
        ];
    }
}

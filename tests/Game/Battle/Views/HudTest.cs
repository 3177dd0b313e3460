/*
 * Loads the battle canvas and a simulated player as the common ground of the tests that derive
 * from it.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Views;

/// <summary>The flat part of a battle on an empty screen, without engine and table.</summary>
public abstract class HudTest : IDisposable
{
    protected HudTest()
    {
        // Host is set by its initializer, which runs before this body, so the canvas is loaded
        // with the player already there.
        Hud = new("battle/BattleCanvas");
        Hud.Need<View>("UIBack").SetEnabled(false);
        Hud.Need<View>("DropField").SetEnabled(false);
    }

    protected PlayerHost Host { get; } = new(Career.Everything);

    protected View Hud { get; }

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Ids run on from 200401: Cards(3) ends at 200403.
    /// </summary>
    protected static List<CardView> Cards(int count) => [.. Enumerable.Range(0, count).Select(static i => new CardView(new Card(200401 + i, 0)))];

    protected static Vector2 CentreOf(SceneObject item) => ScreenObjects.CentreOf(item);
}

/*
 * Registers an empty scene for each listed screen that cannot be loaded, so that a host can leave
 * the board without the real one. WithStandIns does so at once and again after each restart, and
 * returns the host for chaining.
 */
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Quests;

/// <summary>Empty screens for those behind the board that the content does not hold; a real one takes their place.</summary>
internal static class StandIns
{
    private static readonly string[] Screens = ["QuestResult"];

    public static T WithStandIns<T>(this T host) where T : HeadlessHost
    {
        Register();
        host.Restarted += Register;
        return host;
    }

    private static void Register()
    {
        foreach (var name in Screens.Where(static name => !Scenes.CanLoad(name)))
        {
            Scenes.Register(name, static () =>
            {
                var (canvas, script) = (new SceneObject("Canvas", rect: true), new SceneObject("script"));
                canvas.Add<UiCanvas>();
                script.Add<Empty>();
                return [canvas, script];
            });
        }
    }

    private sealed class Empty : SceneBase
    {
        /// <summary>
        /// Ends the loading display, which would otherwise stay up over the empty screen.
        /// </summary>
        protected override void onCreate() => Loading.StopLoading();
    }
}

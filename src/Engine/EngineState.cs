/*
 * Returns the engine's static state to its start by running one list of reset methods from top to
 * bottom. A class takes part only through its entry in that list.
 */
using Quorvel.Engine.Animation;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Audio;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Engine.Typesetting;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Engine;

/// <summary>Everything in the engine that belongs to the process, so that tests can start afresh.</summary>
public static class EngineState
{
    /// <summary>
    /// Order matters at the end: GameLog and Guarded come last, so log listeners and Rethrow stay
    /// in force while the others reset. Controls.Reset also calls PointerDispatcher.Forget, which
    /// finds no presses because PointerDispatcher has been reset before.
    /// </summary>
    private static readonly Action[] Resets =
    [
        Scenes.Reset,
        Destruction.Reset,
        ComponentSchedule.Reset,
        Routines.Reset,
        Tweens.Reset,
        AnimationPlayers.Reset,
        SortingLayers.Reset,
        WorldCameras.Reset,
        WorldRenderers.Reset,
        WorldColliders.Reset,
        RigidBodies.Reset,
        ParticleSystems.Reset,
        SoundSources.Reset,
        SoundMixer.Reset,
        UiCanvases.Reset,
        TextsAtWork.Reset,
        TextQuads.Reset,
        GlyphAtlas.Reset,
        Gradients.Reset,
        FrameDrawing.Reset,
        EventSystem.Reset,
        PointerDispatcher.Reset,
        TextInput.Reset,
        Controls.Reset,
        AssetPackages.Reset,
        ComponentTypes.Reset,
        PlatformServices.Reset,
        OutsideWork.Reset,
        Clock.Reset,
        Display.Reset,
        App.Reset,
        GameLog.Reset,
        Guarded.Reset,
    ];

    /// <summary>Puts the engine back to where a new process starts.</summary>
    public static void Reset()
    {
        foreach (var reset in Resets)
        {
            // Called directly, not through Guarded: an exception reaches the caller and the
            // remaining resets do not run.
            reset();
        }
    }
}

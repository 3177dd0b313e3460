using Quorvel.Engine.Animation;
using Quorvel.Engine.Audio;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Engine.World;

namespace Quorvel.Engine;

/// <summary>One frame after another, each in the same order.</summary>
public static class FrameLoop
{
    /// <summary>Runs one frame that covers this much real time.</summary>
    public static void Step(float realSeconds)
    {
        Clock.Advance(realSeconds);
        OutsideWork.Deliver();
        PointerDispatcher.Dispatch();
        TextInput.Dispatch();
        ComponentSchedule.StartNew();
        ComponentSchedule.Frame();
        Routines.Step();
        Tweens.Step();
        AnimationPlayers.Step();
        RigidBodies.Step();
        ParticleSystems.Step();
        SoundSources.Step();
        ComponentSchedule.LateFrame();
        UiCanvases.Layout();
        FrameDrawing.Collect();
        Destruction.Run();
        Controls.EndFrame();
    }
}

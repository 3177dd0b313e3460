using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>The caption on a card that is obtained for the first time. All its animated parts play together.</summary>
public sealed class NewEffector : ObjectWrapper
{
    private const float EffectScale = 0.25f;
    private const float CornerScale = 0.4f;

    private static readonly Vector3 Corner = new(-60, 150, 0);

    private readonly List<ObjectWrapper> animator;

    public NewEffector(string path = "captions/Cap_BP_00003100_NEW") : base(path)
    {
        animator = [.. obj.FindAllBelow<AnimationPlayer>().Where(player => player.Object != obj && player.Object.Name != "Main Camera")
            .Select(static player => new ObjectWrapper(player.Object))];
        Stop();
    }

    /// <summary>Calls back once, when the state has ended on the caption and on all its parts.</summary>
    public override void Play(string stateName, OnAnimationComplete? callback = null)
    {
        var playing = animator.Count + 1;
        animator.ForEach(part => part.Play(stateName, Ended));
        base.Play(stateName, Ended);

        void Ended(ObjectWrapper part)
        {
            if (--playing == 0)
            {
                callback?.Invoke(this);
            }
        }
    }

    public override void Stop()
    {
        base.Stop();
        animator.ForEach(static part => part.Stop());
    }

    public void Play(OnAnimationComplete? callback) => Play("On", callback);

    /// <summary>Enters at the corner of a card, and stays there in its loop.</summary>
    public void Play(Transform target)
    {
        PlayEffect(target, _ => Play("Loop"));
        SetScale(CornerScale);
        SetPosition(Corner);
    }

    public void PlayEffect(Transform target, OnAnimationComplete? callback)
    {
        SetParent(target, worldPositionStays: false);
        SetPosition(Vector3.Zero);
        SetScale(EffectScale);
        SetActive(true);
        Play(callback);
    }
}

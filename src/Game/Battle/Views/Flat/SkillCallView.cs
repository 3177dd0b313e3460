/*
 * Inflates the skill-call layout, writes the text into it and plays "On" through PassingView with
 * the caller's completion callback.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Calls out a skill's name.</summary>
[Vocabulary]
public sealed class SkillCallView(SceneObject obj) : PassingView(obj)
{
    public SkillCallView() : this(Inflate("battle/ui/SkillCall"))
    {
    }

    public void SetText(string text) => Write("TB", text);

    public void Play(OnAnimationComplete? onComplete) => Pass("On", onComplete);
}

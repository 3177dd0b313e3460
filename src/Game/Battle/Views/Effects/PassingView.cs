using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>A view that is seen only while it plays.</summary>
public abstract class PassingView : View
{
    protected PassingView(SceneObject obj) : base(obj) => SetVisible(false);

    protected void Pass(string stateName, OnAnimationComplete? onComplete)
    {
        SetVisible(true);
        Play(stateName, _ =>
        {
            SetVisible(false);
            onComplete?.Invoke(this);
        });
    }
}

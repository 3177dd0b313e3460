using Quorvel.Game.Framework;

namespace Quorvel.Game.Shop;

/// <summary>An effect or mark of the opening. It is made once, and waits unseen whenever it is not needed.</summary>
public sealed class BoosterEffect : ObjectWrapper
{
    public BoosterEffect(string path, ObjectWrapper? parent = null) : base(path)
    {
        parent?.AddChild(this);
        Clear();
    }

    public void Show(OnAnimationComplete? callback = null)
    {
        // Particles start over only when their object wakes.
        SetActive(false);
        SetActive(true);
        Play("On", callback);
    }

    /// <summary>Shows the effect and clears it when it has run.</summary>
    public void ShowOnce(Action? then = null) => Show(_ =>
    {
        Clear();
        then?.Invoke();
    });

    public void Clear()
    {
        SetActive(false);
        Stop();
    }

    /// <summary>Clears the effect and takes it off what it hangs on.</summary>
    public void Detach()
    {
        Clear();
        GetParent()?.RemoveChild(this);
    }
}

namespace Quorvel.Engine;

/// <summary>A component that can be switched off and takes part in frames. Only overridden hooks cost anything.</summary>
public abstract class Behaviour : Component
{
    private bool _enabled = true;
    [NotCopied] private bool _running;

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled != value)
            {
                _enabled = value;
                ActiveChanged();
            }
        }
    }

    /// <summary>True while the component is switched on and its object is active.</summary>
    public bool IsRunning => _running;

    [field: NotCopied]
    internal bool IsStarted { get; set; }

    /// <summary>Runs before the component's first frame.</summary>
    protected internal virtual void OnStart()
    {
    }

    /// <summary>Runs once per frame.</summary>
    protected internal virtual void OnFrame()
    {
    }

    /// <summary>Runs once per frame, after every component's <see cref="OnFrame"/> and all animation.</summary>
    protected internal virtual void OnLateFrame()
    {
    }

    /// <summary>Runs each time the component starts running.</summary>
    protected virtual void OnEnabled()
    {
    }

    /// <summary>Runs each time the component stops running.</summary>
    protected virtual void OnDisabled()
    {
    }

    internal override void ActiveChanged()
    {
        var run = IsAwake && !IsDestroyed && _enabled && Object.IsActive;
        if (run == _running)
        {
            return;
        }

        _running = run;
        if (run)
        {
            ComponentSchedule.Add(this);
            OnEnabled();
        }
        else
        {
            ComponentSchedule.Remove(this);
            OnDisabled();
        }
    }
}

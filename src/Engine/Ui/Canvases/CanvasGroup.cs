namespace Quorvel.Engine.Ui;

/// <summary>Fades everything on and below its object and lets touches through. What it has faded to nothing takes none.</summary>
public sealed class CanvasGroup : Behaviour
{
    [NotCopied] private bool _hasDisabled;

    /// <summary>Multiplied with the alpha of everything below.</summary>
    public float Alpha { get; set => ChangeCounter.Set(ref field, value); } = 1;

    /// <summary>False lets pointers pass to what lies behind.</summary>
    public bool BlocksPointers { get; set; } = true;

    /// <summary>False shows controls below in their disabled look.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                RefreshControls();
            }
        }
    } = true;

    /// <summary>The group around this one in the same canvas.</summary>
    [field: NotCopied]
    internal CanvasGroup? Outer { get; set; }

    /// <summary>The alpha of this group and all around it, as the canvas worked it out last.</summary>
    [field: NotCopied]
    internal float TotalAlpha { get; private set; } = 1;

    /// <summary>True when this group and all around it can be seen and catch pointers.</summary>
    internal bool CatchesPointers
    {
        get
        {
            for (var group = this; group is not null; group = group.Outer)
            {
                if (!group.BlocksPointers || group.Alpha <= 0)
                {
                    return false;
                }
            }

            return true;
        }
    }

    internal void SettleAlpha() => TotalAlpha = Math.Clamp(Alpha, 0, 1) * (Outer?.TotalAlpha ?? 1);

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        UiCanvases.NoteOrder(Transform);
        RefreshControls();
    }

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        UiCanvases.NoteOrder(Transform);
        RefreshControls();
    }

    private void RefreshControls()
    {
        if (!Interactable || _hasDisabled)
        {
            _hasDisabled = !Interactable && IsRunning;
            foreach (var control in Object.FindAllBelow<Control>())
            {
                control.RefreshLook();
            }
        }
    }
}

namespace Quorvel.Engine.Ui;

/// <summary>Fades everything on and below its object and lets touches through.</summary>
public sealed class CanvasGroup : Behaviour
{
    /// <summary>Multiplied with the alpha of everything below.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>False lets pointers pass to what lies behind.</summary>
    public bool BlocksPointers { get; set; } = true;

    /// <summary>False shows controls below in their disabled look.</summary>
    public bool Interactable { get; set; } = true;
}

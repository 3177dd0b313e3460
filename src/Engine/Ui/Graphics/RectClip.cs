namespace Quorvel.Engine.Ui;

/// <summary>Hides what lies below its object and outside its rectangle.</summary>
public sealed class RectClip : UiClip;

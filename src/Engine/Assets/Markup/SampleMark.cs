namespace Quorvel.Engine.Assets.Markup;

/// <summary>Marks an object that only shows how a template is filled, so that it stays behind when others nest the template.</summary>
internal sealed class SampleMark : Component;

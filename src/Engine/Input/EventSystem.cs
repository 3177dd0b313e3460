namespace Quorvel.Engine.Input;

/// <summary>Lets a scene take part in pointer input; without a running one the scene's objects get no events.</summary>
public sealed class EventSystem : Behaviour;

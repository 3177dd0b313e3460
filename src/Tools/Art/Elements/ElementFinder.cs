using System.Reflection;
using Quorvel.Tools.Art.Drawing;

namespace Quorvel.Tools.Art.Elements;

/// <summary>Finds the drawing elements by the names that the card definitions use: a method's name, in any case, dashes left out.</summary>
internal static class ElementFinder
{
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.IgnoreCase | BindingFlags.DeclaredOnly;

    public static Shape Element(Type family, string name) => Find(family, name, BindingFlags.Static).CreateDelegate<Func<Shape>>()();

    public static T Find<T>(object owner, string name) where T : Delegate =>
        Find(owner.GetType(), name, BindingFlags.Instance).CreateDelegate<T>(owner);

    /// <summary>A thing with the hand that holds it.</summary>
    public static Shape InHand(string name) => Find(typeof(Held), name, BindingFlags.Static).GetCustomAttribute<GripAttribute>() is { } grip
        ? Element(typeof(Held), name) + Held.Hand(grip.X, grip.Y, grip.Turn)
        : Element(typeof(Held), name);

    /// <summary>The same with the hand at the origin.</summary>
    public static Shape ByItsGrip(string name)
    {
        var grip = Find(typeof(Held), name, BindingFlags.Static).GetCustomAttribute<GripAttribute>();
        return Pen.At(InHand(name), -(grip?.X ?? 0), -(grip?.Y ?? 0));
    }

    private static MethodInfo Find(Type family, string name, BindingFlags kind) =>
        family.GetMethod(name.Replace("-", ""), Public | kind, []) ?? throw new FormatException($"There is no \"{name}\" among the {family.Name.ToLowerInvariant()}");
}

namespace Quorvel.Tools.Art.Elements;

/// <summary>Where a hand holds a thing; without it a thing needs none, like a shield.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class GripAttribute(double x, double y, double turn = 0) : Attribute
{
    public double X => x;

    public double Y => y;

    public double Turn => turn;
}

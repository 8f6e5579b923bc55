using System.Numerics;

namespace Tessaro.Core;

/// <summary>
/// A place or a step on a grid; y points up. A point is less than another one only if both of its coordinates are.
/// </summary>
public struct Point(int posX, int posY) : IEquatable<Point>
{
    public static readonly Point zero;

    public int x = posX;
    public int y = posY;

    public readonly Point normalized => new(Math.Clamp(x, -1, 1), Math.Clamp(y, -1, 1));

    public static Point operator +(Point a, Point b) => new(a.x + b.x, a.y + b.y);

    public static Point operator +(Point a, int b) => new(a.x + b, a.y + b);

    public static Point operator -(Point a, Point b) => new(a.x - b.x, a.y - b.y);

    public static Point operator -(Point a, int b) => new(a.x - b, a.y - b);

    public static Point operator *(Point a, Point b) => new(a.x * b.x, a.y * b.y);

    public static Point operator *(Point a, int b) => new(a.x * b, a.y * b);

    public static Point operator -(Point a) => new(-a.x, -a.y);

    public static bool operator ==(Point a, Point b) => a.Equals(b);

    public static bool operator !=(Point a, Point b) => !a.Equals(b);

    public static bool operator <(Point a, Point b) => a.x < b.x && a.y < b.y;

    public static bool operator >(Point a, Point b) => a.x > b.x && a.y > b.y;

    public static bool operator <=(Point a, Point b) => a.x <= b.x && a.y <= b.y;

    public static bool operator >=(Point a, Point b) => a.x >= b.x && a.y >= b.y;

    public static bool operator <(Point a, int b) => a < new Point(b, b);

    public static bool operator >(Point a, int b) => a > new Point(b, b);

    public static bool operator <=(Point a, int b) => a <= new Point(b, b);

    public static bool operator >=(Point a, int b) => a >= new Point(b, b);

    /// <summary>The number of steps to the other point. A diagonal step counts as one.</summary>
    public readonly int DistanceTo(Point coord) => Math.Max(Math.Abs(coord.x - x), Math.Abs(coord.y - y));

    /// <summary>The compass direction a quarter turn clockwise.</summary>
    public readonly Point GetRight()
    {
        if (x == 0)
            return new Point(y, 0);
        if (y == 0)
            return new Point(0, -x);

        return Math.Sign(x) == Math.Sign(y) ? new Point(x, -y) : new Point(-x, y);
    }

    public readonly Vector3 GetVectorForward() => x == 0 && y == 0 ? Vector3.Zero : Vector3.Normalize(new Vector3(x, 0, y));

    /// <summary>Turned by a right angle about the upward axis.</summary>
    public readonly Vector3 GetVectorRight() => new(y, 0, -x);

    public void Normalize() => this = normalized;

    public readonly bool Equals(Point other) => x == other.x && y == other.y;

    public override readonly bool Equals(object? obj) => obj is Point other && Equals(other);

    public override readonly int GetHashCode() => unchecked(x * 47 + y + 594221);

    public override readonly string ToString() => $"({x}, {y})";
}

using System.Numerics;

namespace Tessaro.Engine;

/// <summary>What clips can change of every object.</summary>
internal static class ObjectProperties
{
    public static readonly Property<Vector2> At = new(one => Of(one).Offset, (one, value) => Of(one).Offset = value);

    public static readonly Property<Vector2> Move = new(one => Of(one).Shift, (one, value) => Of(one).Shift = value);

    public static readonly Property<Vector2> Size = new(one => Of(one).Size, (one, value) => Of(one).Size = value);

    public static readonly Property<float> Turn = new(one => Of(one).Turn, (one, value) => Of(one).Turn = value);

    public static readonly Property<Vector2> Scale = new(
        one => new Vector2(Of(one).LocalScale.X, Of(one).LocalScale.Y),
        (one, value) => Of(one).LocalScale = new Vector3(value, 1)
    );

    public static readonly Property<bool> Active = new(
        one => Of(one).Object.IsActiveSelf,
        (one, value) => Of(one).Object.IsActiveSelf = value
    );

    public static readonly Property<float> Alpha = new(one => ((Tint)one).Alpha, (one, value) => ((Tint)one).Alpha = value);

    public static readonly Property<Colour> Colour = new(
        one => ((Graphic)one).Colour,
        (one, value) => ((Graphic)one).Colour = value
    );

    private static Transform Of(object target) => (Transform)target;
}

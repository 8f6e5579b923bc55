using System.Numerics;

namespace Tessaro.Engine;

/// <summary>A part of a figure that can be moved by itself.</summary>
/// <param name="Parent">The number of the bone that it hangs on; -1 for the figure itself, which is the first.</param>
/// <param name="Joint">What it turns around, measured from the figure's place.</param>
internal sealed record Bone(string Name, int Parent, Vector2 Joint, bool IsShown);

/// <summary>How a bone stands now, compared with the drawing.</summary>
internal sealed class BonePose
{
    public static readonly Property<Vector2> MoveProperty = new(one => Of(one).Move, (one, value) => Of(one).Move = value);
    public static readonly Property<Vector2> ScaleProperty = new(one => Of(one).Scale, (one, value) => Of(one).Scale = value);
    public static readonly Property<float> TurnProperty = new(one => Of(one).Turn, (one, value) => Of(one).Turn = value);
    public static readonly Property<float> AlphaProperty = new(one => Of(one).Alpha, (one, value) => Of(one).Alpha = value);
    public static readonly Property<bool> ActiveProperty = new(one => Of(one).IsShown, (one, value) => Of(one).IsShown = value);

    public Vector2 Move { get; set; }

    public Vector2 Scale { get; set; }

    public float Turn { get; set; }

    public float Alpha { get; set; }

    public bool IsShown { get; set; }

    /// <summary>
    /// Moves the bone from its place in the drawing to its place in the pose, together with the bones that it hangs on.
    /// </summary>
    public Matrix3x2 Place { get; private set; }

    /// <summary>The opacity, including that of the bones that it hangs on; 0 while hidden.</summary>
    public float SeenAlpha { get; private set; }

    public void Reset(Bone bone)
    {
        Move = Vector2.Zero;
        Scale = Vector2.One;
        Turn = 0;
        Alpha = 1;
        IsShown = bone.IsShown;
    }

    public void Set(Bone bone, BonePose? parent)
    {
        var place = Matrix3x2.CreateTranslation(-bone.Joint);
        if (Scale != Vector2.One)
            place *= Matrix3x2.CreateScale(Scale);
        if (Turn != 0)
            place *= Matrix3x2.CreateRotation(Turn * (MathF.PI / 180));
        place *= Matrix3x2.CreateTranslation(bone.Joint + Move);
        Place = parent is null ? place : place * parent.Place;
        SeenAlpha = IsShown ? Alpha * (parent?.SeenAlpha ?? 1) : 0;
    }

    private static BonePose Of(object pose) => (BonePose)pose;
}

/// <summary>A place on a figure that shows one of several pictures.</summary>
internal sealed record Slot(string Name, IReadOnlyList<string> Pictures);

internal sealed class SlotPose
{
    public static readonly Property<string?> PictureProperty = new(
        one => ((SlotPose)one).Picture,
        (one, value) => ((SlotPose)one).Picture = value
    );

    /// <summary>What code chose. Clips may show another one while they run.</summary>
    public string? Chosen { get; set; }

    public string? Picture { get; set; }
}

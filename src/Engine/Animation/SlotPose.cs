namespace Tessaro.Engine;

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

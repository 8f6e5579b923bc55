namespace Tessaro.Engine;

/// <summary>What a <see cref="Mask"/> does to a graphic.</summary>
public enum MaskUse
{
    None,

    /// <summary>Drawn only inside the nearest masks of the tree.</summary>
    Inside,

    /// <summary>Every mask on the stage that <see cref="Mask.CutsHoles">cuts holes</see> is a hole in the graphic.</summary>
    Outside,
}

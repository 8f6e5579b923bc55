namespace Tessaro.Engine;

public enum AssetKind
{
    Picture,
    Template,
    Record,

    /// <summary>Styles and colours for all files.</summary>
    Looks,

    /// <summary>The sorting layers.</summary>
    Layers,

    Sound,

    /// <summary>Read as bytes.</summary>
    Other,
}

namespace Tessaro.Engine;

/// <summary>One asset of a bundle.</summary>
[Authored]
public sealed class AssetEntry
{
    /// <summary>"Assets/AssetBundles/_Global/Prefabs/Cards/Card.prefab".</summary>
    public string name = null!;

    public AssetKind kind;

    /// <summary>The file in the bundle that holds it.</summary>
    public string file = null!;

    /// <summary>For pictures.</summary>
    public DrawingEntry? drawing;

    public override string ToString() => name;
}

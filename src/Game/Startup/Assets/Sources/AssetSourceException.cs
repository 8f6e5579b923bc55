namespace Vantor;

/// <summary>What went wrong with one of the places that bundles come from.</summary>
public sealed class AssetSourceException(AssetSourceBase source, string? message = null, Exception? inner = null)
    : Exception(message, inner)
{
    public AssetSourceBase source { get; } = source;
}

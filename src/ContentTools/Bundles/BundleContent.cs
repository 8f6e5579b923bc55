using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>A file on its way into a bundle, with the assets that it holds.</summary>
public sealed record BundleContent(SourceAsset Source, IReadOnlyList<AssetEntry> Entries);

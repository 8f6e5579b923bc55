using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>An asset for the tools that translate. The running game doesn't use it.</summary>
[Authored]
public sealed class AssetLocalizationEditorInfo : DataAsset;

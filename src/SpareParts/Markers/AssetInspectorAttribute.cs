namespace Tessaro.Core;

/// <summary>Marks a reference that an editor shows with the asset behind it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AssetInspectorAttribute(bool showInitializationButton, bool showClearButton, bool showName) : Attribute
{
    public bool ShowInitializationButton { get; } = showInitializationButton;

    public bool ShowClearButton { get; } = showClearButton;

    public bool ShowName { get; } = showName;
}

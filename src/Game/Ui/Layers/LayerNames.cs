using Tessaro.Engine;

namespace Vantor;

/// <summary>The sorting layers that code names. Most views get theirs from their files.</summary>
public static class LayerNames
{
    public const string ScreenBackground = "ScreenBackground";
    public const string HudElements = "HudElements";
    public const string HudText = "HudText";
    public const string Notifications = "Notifications";
    public const string Dialogs = "Dialogs";
    public const string Sheets = "Sheets";

    /// <returns>The id by which the <see cref="ILayerManager"/> knows the layer.</returns>
    public static int Find(string name) => Stage.Current.Get<SortingLayers>().Find(name);
}

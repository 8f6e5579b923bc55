using Tessaro.Engine;

namespace Vantor;

/// <summary>The sorting layers that code names, lowest first. Most views get theirs from their files.</summary>
public static class LayerNames
{
    public const string ScreenBackground = "ScreenBackground";
    public const string HudElements = "HudElements";
    public const string HudText = "HudText";
    public const string Notifications = "Notifications";
    public const string Story = "Story";
    public const string Dialogs = "Dialogs";
    public const string Tooltips = "Tooltips";
    public const string Tutorial = "Tutorial";

    /// <summary>Keeps clicks from the game and its dialogs, but not from errors, which must always be answerable.</summary>
    public const string TutorialTop = "TutorialTop";

    public const string Errors = "Errors";
    public const string Sheets = "Sheets";

    /// <returns>The id by which the <see cref="ILayerManager"/> knows the layer.</returns>
    public static int Find(string name) => Stage.Current.Get<SortingLayers>().Find(name);
}

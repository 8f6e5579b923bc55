namespace Vantor;

/// <summary>Leads from screen to screen and knows what is on them.</summary>
public interface IScreenController
{
    event Action<ScreenId>? OnScreenSwitched;

    event Action? OnDumpsterFireStarted;

    event Action? OnDumpsterFireCompleted;

    /// <summary>A story scene begins.</summary>
    event Action? onPlotpointBegin;

    event Action? onPlotpointEnd;

    void ShowScreen(ScreenId screenId);

    void SetHudVisibility(bool visible);

    /// <summary>The scheme's place on the scheme screen.</summary>
    /// <exception cref="KeyNotFoundException">The season has no such scheme.</exception>
    SchemeContainerView GetScheme(string schemeId);

    /// <summary>Leads to the card, where it can be upgraded.</summary>
    void HandleUpgradeCardByType(string cardId);
}

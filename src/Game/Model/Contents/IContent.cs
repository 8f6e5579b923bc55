namespace Vantor;

/// <summary>The content being played; it always holds one season, except while the next one loads.</summary>
public interface IContent
{
    Action? onAscensionStart { get; set; }

    Action? onAscensionEnd { get; set; }

    IContentData contentData { get; }

    ContentSavedData contentSavedData { get; }

    ISeason? currentSeason { get; }

    IExchangeRateCollection? exchangeRateCollection { get; }

    void LoadContent();

    void UnloadContent();
}

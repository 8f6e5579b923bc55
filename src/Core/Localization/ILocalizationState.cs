namespace Tessaro.Services.Localization;

/// <summary>The language that the game speaks now.</summary>
public interface ILocalizationState
{
    event Action<LocalizationLibrary>? onLocalizationChanged;

    LocalizationLibrary? currentLibrary { get; }

    LocalizationMetaData metaData { get; }

    /// <summary>As players read it.</summary>
    string? currentLanguage { get; }

    void SetLibrary(LocalizationLibrary library);

    string GetLocalized(string? guid);
}

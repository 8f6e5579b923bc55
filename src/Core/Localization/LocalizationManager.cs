using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>Where every text asks for the language of this run.</summary>
public static class LocalizationManager
{
    /// <summary>The preference that keeps the player's choice, as a library's name.</summary>
    public const string LANGUAGE_PREF = "languageLibrary";

    /// <summary>The language that has every text.</summary>
    public const string LOCALIZATION_DEFAULT_LIBRARY_NAME = "English";

    private static Holder Current => Stage.Current.Get<Holder>();

    public static ILocalizationState instance =>
        Current.State ?? throw new NullReferenceException("[LocalizationManager] LocalizationState null. Call Initialize First");

    public static bool isInitialized => Current.State is not null;

    public static void Initialize(ILocalizationState state) => Current.State = state;

    /// <summary>The library that the player has chosen, if it still exists.</summary>
    public static string GetChosenLibrary(LocalizationMetaData metaData)
    {
        var chosen = Stage.Current.Get<Preferences>().GetString(LANGUAGE_PREF, LOCALIZATION_DEFAULT_LIBRARY_NAME);
        return metaData.libraries.Contains(chosen) ? chosen : LOCALIZATION_DEFAULT_LIBRARY_NAME;
    }

    private sealed class Holder
    {
        public ILocalizationState? State { get; set; }
    }
}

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

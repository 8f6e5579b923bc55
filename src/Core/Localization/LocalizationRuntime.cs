/*
 * Keeps the library in use and answers text lookups from it. SetLibrary must come before
 * GetLocalized, which throws otherwise.
 */
namespace Tessaro.Services.Localization;

public sealed class LocalizationRuntime(LocalizationMetaData metaData) : ILocalizationState
{
    public event Action<LocalizationLibrary>? onLocalizationChanged;

    public LocalizationLibrary? currentLibrary { get; private set; }

    public LocalizationMetaData metaData { get; } = metaData;

    public string? currentLanguage => currentLibrary?.displayName;

    public void SetLibrary(LocalizationLibrary library)
    {
        if (library is null)
            throw new NullReferenceException("[LocalizationLibrary] Null Library passed into SetLibrary");
        // Setting the current library again raises no event.
        if (library == currentLibrary)
            return;

        currentLibrary = library;
        // Runs before the event, so that listeners already find the new texts. For a library used
        // earlier it adds nothing, because its entries were emptied then.
        library.CacheEntries();
        onLocalizationChanged?.Invoke(library);
    }

    public string GetLocalized(string? guid)
    {
        if (currentLibrary is null)
        {
            throw new NullReferenceException(
                "[LocalizationManager] Attempt to get localized string when no LocalizationLibrary has been set!"
            );
        }

        // A backslash followed by the letter n in the stored text becomes a real line break.
        return currentLibrary[guid].Replace("\\n", "\n", StringComparison.Ordinal);
    }
}

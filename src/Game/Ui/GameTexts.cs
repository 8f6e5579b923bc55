/*
 * Connects the chosen language's texts to their users, given a library that already holds the
 * localization assets. The runtime gets its texts before LocalizationManager and the asset library
 * receive it.
 */
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Makes the game speak the player's language, with the texts of the loaded bundles.</summary>
public static class GameTexts
{
    public static void Load(AssetLibrary library)
    {
        var metaData = library.Require<LocalizationMetaData>();
        var languages = new LocalizationRuntime(metaData);
        languages.SetLibrary(library.Require<LocalizationLibrary>(LocalizationManager.GetChosenLibrary(metaData)));
        LocalizationManager.Initialize(languages);
        // Binds the delegate to this runtime, so another Load has to replace it.
        library.Texts = languages.GetLocalized;

        var units = library.Require<TimeFormatterData>();
        TimeFormatter.Init(units.localizedDay, units.localizedHour, units.localizedMinute, units.localizedSecond);
    }
}

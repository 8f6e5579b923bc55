/*
 * Teaches an asset library which classes files may name and how their text becomes typed values.
 * Register adds two assemblies, lets DataAssets add to the same class registry, then adds the
 * converters.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Registers the game's classes and value types, so that view and data files can use them.</summary>
public static class GameAssets
{
    public static void Register(AssetLibrary library)
    {
        // The type only picks out its assembly, so moving it elsewhere changes which classes are
        // registered.
        library.Classes.Add(typeof(LocalizableString).Assembly);
        library.Classes.Add(typeof(GameAssets).Assembly);
        DataAssets.Register(library.Classes);

        library.Converters.Add((text, place) => new LocalizableString(place.TextId(text)));
        // Runs at conversion, not here; the type argument tells the place which kind of asset the
        // text refers to.
        library.Converters.Add((text, place) => new AssetReferencePrefab(place.PathOf<ObjectTemplate>(text)));
        library.Converters.Add((text, place) => new AssetReferenceSprite(place.PathOf<Picture>(text)));
        library.Converters.Add((text, place) => new AssetReferenceAudioClip(place.PathOf<SoundClip>(text)));
        library.Converters.Add((text, place) => new AssetReferenceFtueSequence(place.PathOf<FtueSequence>(text)));
        library.Converters.Add((text, place) => new AssetReferenceConfigAsset(place.PathOf<DataAsset>(text)));
        library.Converters.Add(
            (text, place) => new AssetReferencePrivacyDialogViewData(place.PathOf<PrivacyPolicyDialogData>(text))
        );
    }
}

using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the game's views and data files can name beyond the engine's own: its classes and its kinds of values.</summary>
public static class GameAssets
{
    public static void Register(AssetLibrary library)
    {
        library.Classes.Add(typeof(LocalizableString).Assembly);
        library.Classes.Add(typeof(GameAssets).Assembly);
        DataAssets.Register(library.Classes);

        library.Converters.Add((text, place) => new LocalizableString(place.TextId(text)));
        library.Converters.Add((text, place) => new AssetReferencePrefab(place.PathOf<ObjectTemplate>(text)));
        library.Converters.Add((text, place) => new AssetReferenceSprite(place.PathOf<Picture>(text)));
        library.Converters.Add((text, place) => new AssetReferenceAudioClip(place.PathOf<SoundClip>(text)));
        library.Converters.Add((text, place) => new AssetReferenceConfigAsset(place.PathOf<DataAsset>(text)));
    }
}

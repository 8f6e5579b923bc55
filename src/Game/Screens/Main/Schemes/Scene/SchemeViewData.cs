/*
 * Finds a scheme's scene, icons and names from its id and asset name instead of from authored
 * fields. Populate has to run before the properties are of use: it replaces the empty references
 * with ones built from the path patterns and text keys.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A scheme's scene, icons and names.</summary>
public sealed class SchemeViewData : IDynamicViewData
{
    /// <summary>
    /// The patterns share the mark [NAME], and Populate hands over the asset name together with
    /// them.
    /// </summary>
    private const string SCHEME_PREFAB_PATH = "Prefabs/Schemes/Scenes/[NAME].prefab";
    private const string MISSING_SCHEME_PREFAB_PATH = "Assets/AssetBundles/_Global/Placeholders/Scheme_Placeholder.prefab";
    private const string SCHEME_ICON_PATH =
        "SpriteAtlases/SchemeIcons/SchemeIconsSmall_NoCircle/Scheme_Icon_[NAME]_Small_NoCircle.png";
    private const string SCHEME_ICON_WITH_BACKING_PATH =
        "SpriteAtlases/SchemeIcons/SchemeIconsSmall/Scheme_Icon_[NAME]_Small.png";

    private AssetReferencePrefab viewRef = new();
    private AssetReferenceSprite _schemeIcon = new();
    private AssetReferenceSprite _schemeIconWithBacking = new();
    private LocalizableString nameLocId = new();
    private LocalizableString shortNameLocId = new();

    public string id { get; private set; } = "";

    public bool isEvent => false;

    /// <summary>
    /// Can be null, so whoever shows the icon has to allow for a missing picture.
    /// </summary>
    public Picture? schemeIcon => _schemeIcon.asset;

    public Picture? schemeIconWithBacking => _schemeIconWithBacking.asset;

    public string localizedName => nameLocId;

    public string localizedShortName => shortNameLocId;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    /// <summary>
    /// A record without an asset name is passed on with an empty one, as the overload doesn't take
    /// null.
    /// </summary>
    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent: false);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        var sprites = new RecordSprites(assetManager, assetName, overrideInEvent: false);
        id = dataId;
        // The texts hang on the id, not on the asset name: the id "cafe" leads to the keys
        // "cafe.name" and "cafe.shortName".
        nameLocId = new LocalizableString($"{dataId}.name");
        shortNameLocId = new LocalizableString($"{dataId}.shortName");
        // The scene is requested as required, with the placeholder's path passed along for a
        // missing one.
        viewRef = DynamicViewDataUtilities.SetAssetReferencePrefab(
            assetManager,
            assetName,
            SCHEME_PREFAB_PATH,
            MISSING_SCHEME_PREFAB_PATH,
            isOptional: false,
            overrideInEvent: false
        );
        // Both icons come from the same asset name and differ only in their pattern.
        _schemeIcon = sprites.At(SCHEME_ICON_PATH);
        _schemeIconWithBacking = sprites.At(SCHEME_ICON_WITH_BACKING_PATH);
    }
}

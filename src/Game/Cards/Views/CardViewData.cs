using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The pictures and names of a card.</summary>
public sealed class CardViewData : IDynamicViewData
{
    private const string CHARACTER_SMALL_SPRITE_PATH = "SpriteAtlases/CharIcons/CharIcons_UI/CharIcon_UI_[NAME].png";
    private const string CHARACTER_LARGE_SPRITE_PATH = "SpriteAtlases/CharIcons/CharIcons_Card/CharIcon_Card_[NAME].png";
    private const string SCHEME_SMALL_SPRITE_PATH = "SpriteAtlases/SchemeIcons/SchemeIconsSmall/Scheme_Icon_[NAME]_Small.png";
    private const string SCHEME_LARGE_SPRITE_PATH = "SpriteAtlases/SchemeIcons/SchemeIconsLarge/Scheme_Icon_[NAME]_Large.png";
    private const string SCHEME_NO_CIRCLE_SPRITE_PATH =
        "SpriteAtlases/SchemeIcons/SchemeIconsSmall_NoCircle/Scheme_Icon_[NAME]_Small_NoCircle.png";

    private AssetReferencePrefab viewRef = new();
    private AssetReferenceSprite _spriteSmall = new();
    private AssetReferenceSprite _spriteSmallNoCircle = new();
    private AssetReferenceSprite _spriteLarge = new();
    private LocalizableString nameLocId = new();
    private LocalizableString shortNameLocId = new();

    public string id { get; private set; } = "";

    public bool isEvent { get; private set; }

    public Picture? spriteSmall => _spriteSmall.asset;

    public Picture? spriteSmallNoCircle => _spriteSmallNoCircle.asset;

    public Picture? spriteLarge => _spriteLarge.asset;

    public string localizedName => nameLocId;

    public string localizedShortName => shortNameLocId;

    /// <summary>A joke or two about the card.</summary>
    public string localizedStory => new LocalizableString($"{id}.description");

    public AssetReferencePrefab GetAssetReference() => viewRef;

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(
            data.id,
            data.assetName ?? "",
            assetManager,
            ((VantorCurrencyData)data).currencyType is not VantorCurrencyType.Scheme,
            overrideInEvent
        );

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(
            dataId,
            assetName,
            assetManager,
            DynamicViewDataUtilities.DoesSpriteExist(assetManager, assetName, CHARACTER_SMALL_SPRITE_PATH, overrideInEvent),
            overrideInEvent
        );

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool isCharacter, bool overrideInEvent)
    {
        var sprites = new RecordSprites(assetManager, assetName, overrideInEvent);
        (id, isEvent) = (dataId, overrideInEvent);
        nameLocId = new LocalizableString($"{dataId}.name");
        shortNameLocId = new LocalizableString($"{dataId}.shortName");
        viewRef = new AssetReferencePrefab(DynamicViewDataUtilities.CARD_PREFAB_PATH);
        _spriteSmall = sprites.At(isCharacter ? CHARACTER_SMALL_SPRITE_PATH : SCHEME_SMALL_SPRITE_PATH);
        _spriteSmallNoCircle = sprites.At(isCharacter ? CHARACTER_SMALL_SPRITE_PATH : SCHEME_NO_CIRCLE_SPRITE_PATH);
        _spriteLarge = sprites.At(isCharacter ? CHARACTER_LARGE_SPRITE_PATH : SCHEME_LARGE_SPRITE_PATH);
    }
}

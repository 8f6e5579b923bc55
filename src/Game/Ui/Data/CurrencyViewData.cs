/*
 * Holds the asset references and text keys for one currency and exposes them as pictures and
 * strings. Populate has to run first: it builds the references from the path templates through
 * RecordSprites, which tries the event's files before the global ones when asked to. The getters
 * then only read what the references hold at that moment, so a picture can be null. Calling
 * Populate again replaces the id, the texts and the references together.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The pictures and the name of a currency.</summary>
public sealed class CurrencyViewData : IDynamicViewData
{
    /// <summary>
    /// These templates are relative, because DynamicViewDataUtilities puts either the global or the
    /// event folder in front. It replaces "[NAME]" by exact, case-sensitive match: the asset name
    /// "Beer" gives "SpriteAtlases/Cards/BeerCardIcon.png" here.
    /// </summary>
    public const string SPRITE_PATH = "SpriteAtlases/Cards/[NAME]CardIcon.png";
    public const string PANEL_SPRITE_PATH = "SpriteAtlases/Cards/Card[NAME].png";
    public const string MINI_CARD_BG_SPRITE_PATH = "SpriteAtlases/Cards/Card[NAME]_Mini.png";
    public const string MINI_CARD_BG_NO_SHADOW_SPRITE_PATH = "SpriteAtlases/Cards/Card[NAME]_NoShadow_Mini.png";
    public const string GOAL_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/GoalIcons/[NAME]GoalIcon.png";
    public const string GOAL_TYPE_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/GoalTypeIcon/[NAME]_GoalTypeIcon.png";
    public const string GOAL_CLAIM_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/GoalClaimIcons/[NAME]_GoalClaimIcon.png";
    public const string TOP_HUD_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/TopHUD/Icon[NAME].png";

    /// <summary>
    /// The fields start as empty objects, so reading a property before Populate doesn't dereference
    /// null.
    /// </summary>
    private LocalizableString nameLocId = new();
    private LocalizableString descriptionLocId = new();
    private AssetReferencePrefab viewRef = new();
    private AssetReferenceSprite _sprite = new();
    private AssetReferenceSprite panelSprite = new();
    private AssetReferenceSprite _miniCardBGSprite = new();
    private AssetReferenceSprite _miniCardNoShadowBGSprite = new();
    private AssetReferenceSprite _goalIconSprite = new();
    private AssetReferenceSprite _goalTypeIconSprite = new();
    private AssetReferenceSprite _goalClaimIconSprite = new();
    private AssetReferenceSprite _topHudIconSprite = new();

    public string id { get; private set; } = "";

    /// <summary>
    /// Records what the caller asked for, not whether event assets were found.
    /// </summary>
    public bool isEvent { get; private set; }

    /// <summary>
    /// Converted to a string on each read, not stored at Populate.
    /// </summary>
    public string localizedName => nameLocId;

    /// <summary>What the currency is good for.</summary>
    public string localizedDescription => descriptionLocId;

    public Picture? sprite => _sprite.asset;

    public Picture? panelBGSprite => panelSprite.asset;

    public Picture? miniCardBGSprite => _miniCardBGSprite.asset;

    public Picture? miniCardNoShadowBGSprite => _miniCardNoShadowBGSprite.asset;

    public Picture? goalIconSprite => _goalIconSprite.asset;

    public Picture? goalTypeIconSprite => _goalTypeIconSprite.asset;

    public Picture? goalClaimIconSprite => _goalClaimIconSprite.asset;

    public Picture? topHudIconSprite => _topHudIconSprite.asset;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    /// <summary>
    /// A record without an asset name is treated as having an empty one, which leaves just the
    /// fixed part of each file name.
    /// </summary>
    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        var sprites = new RecordSprites(assetManager, assetName, overrideInEvent);
        (id, isEvent) = (dataId, overrideInEvent);
        // With event content "x" and the id "beer", the key becomes "x.beer.name".
        nameLocId = DynamicViewDataUtilities.GetLocalizationGuid($"{dataId}.name", overrideInEvent);
        // The description keeps the game's own key during events, unlike the name.
        descriptionLocId = DynamicViewDataUtilities.GetLocalizationGuid($"{dataId}.description", overrideInEvent: false);
        // The shared card template needs no search by asset name and has no event variant.
        viewRef = new AssetReferencePrefab(DynamicViewDataUtilities.CARD_PREFAB_PATH);
        _sprite = sprites.At(SPRITE_PATH);
        panelSprite = sprites.At(PANEL_SPRITE_PATH);
        _miniCardBGSprite = sprites.At(MINI_CARD_BG_SPRITE_PATH);
        _miniCardNoShadowBGSprite = sprites.At(MINI_CARD_BG_NO_SHADOW_SPRITE_PATH);
        _goalIconSprite = sprites.At(GOAL_ICON_SPRITE_PATH);
        _goalTypeIconSprite = sprites.At(GOAL_TYPE_ICON_SPRITE_PATH);
        _goalClaimIconSprite = sprites.At(GOAL_CLAIM_ICON_SPRITE_PATH);
        _topHudIconSprite = sprites.At(TOP_HUD_ICON_SPRITE_PATH);
    }
}

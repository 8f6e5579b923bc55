using Tessaro.Engine;

namespace Vantor;

/// <summary>The icons of what cards and breakpoints make better.</summary>
public sealed class BonusSlotViewData : IDynamicViewData
{
    private const string BONUS_PREFAB_PATH = "Prefabs/Shared/BonusSlot.prefab";
    private const string MODIFIER_CATEGORY_ICON_SPRITE_PATH =
        "SpriteAtlases/HudElements/Modifiers/ModifierIconLevel_[NAME]_NoLvl.png";
    private const string POWER_MODIFIER_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/Modifiers/ModifierIconLevel_[NAME].png";
    private const string BREAKPOINT_PRESENTATION_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/Modifiers/[NAME]_ModifierIcon.png";

    private static readonly Dictionary<string, string> MODIFIER_CATEGORY_MAP = new()
    {
        [Economy.CATEGORY_ASCENSION_POWER] = "Trash",
        [VantorEconomy.CATEGORY_BEER_POWER] = "Beer",
        [VantorEconomy.CATEGORY_CRYSTAL_POWER] = "Crystal",
        [Economy.CATEGORY_BUSINESS_SPEED] = "Time",
        [Economy.CATEGORY_BUSINESS_PAYOUT] = "Cash",
        [Economy.CATEGORY_BUSINESS_PROGRESSION_COST] = "Cost",
    };

    private AssetReferencePrefab viewRef = new();
    private AssetReferenceSprite _modifierCategoryIcon = new();
    private AssetReferenceSprite _powerModifierIcon = new();
    private AssetReferenceSprite _breakpointPresentationIcon = new();

    /// <summary>The category.</summary>
    public string id { get; private set; } = "";

    public bool isEvent { get; private set; }

    public Picture? modifierCategoryIcon => _modifierCategoryIcon.asset;

    public Picture? powerModifierIcon => _powerModifierIcon.asset;

    public Picture? breakpointPresentationIcon => _breakpointPresentationIcon.asset;

    public Picture? modifierCategoryIconNoBurst => _breakpointPresentationIcon.asset;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        throw new NotImplementedException("Cannot Populate with data because static data does not exist for all bonuses");

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        var name = MODIFIER_CATEGORY_MAP[dataId];
        var sprites = new RecordSprites(assetManager, name, overrideInEvent);
        (id, isEvent) = (dataId, overrideInEvent);
        viewRef = DynamicViewDataUtilities.SetAssetReferencePrefab(
            assetManager,
            name,
            BONUS_PREFAB_PATH,
            BONUS_PREFAB_PATH,
            isOptional: true,
            overrideInEvent: false
        );
        _modifierCategoryIcon = sprites.At(MODIFIER_CATEGORY_ICON_SPRITE_PATH);
        _powerModifierIcon = sprites.At(POWER_MODIFIER_ICON_SPRITE_PATH);
        _breakpointPresentationIcon = sprites.At(BREAKPOINT_PRESENTATION_ICON_SPRITE_PATH);
    }
}

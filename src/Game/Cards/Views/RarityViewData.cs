using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The name, colours and panels of a rarity.</summary>
public sealed class RarityViewData : IDynamicViewData
{
    private const string PANEL_SPRITE_PATH = "SpriteAtlases/Cards/Card[NAME].png";
    private const string MINI_CARD_PANEL_SPRITE_PATH = "SpriteAtlases/Cards/Card[NAME]_Mini.png";
    private const string MINI_CARD_PANEL_NO_SHADOW_SPRITE_PATH = "SpriteAtlases/Cards/Card[NAME]_NoShadow_Mini.png";
    private const string SMALL_ENTITY_PANEL_SPRITE_PATH = "SpriteAtlases/Cards/Gradient[NAME].png";
    private const string TALL_ENTITY_PANEL_SPRITE_PATH = "SpriteAtlases/Cards/GradientTall[NAME].png";
    private const string COLOR_MAP_PATH = "CoreViewData/Utility/ViewDataColorMap.asset";
    private const string BG_COLOR_KEY = "BGColor";
    private const string PANEL_COLOR_KEY = "PanelColor";
    private const string SUB_PANEL_COLOR_KEY = "SubPanelColor";
    private const string TEXT_UI_COLOR_KEY = "TextUIColor";

    private readonly AssetReferencePrefab viewRef = new();
    private AssetReferenceSprite panelSprite = new();
    private AssetReferenceSprite miniCardPanelSprite = new();
    private AssetReferenceSprite miniCardNoShadowPanelSprite = new();
    private AssetReferenceSprite _smallEntityPanelSprite = new();
    private AssetReferenceSprite _tallEntityPanelSprite = new();
    private LocalizableString _rarityNameLocId = new();

    public string id { get; private set; } = "";

    public bool isEvent => false;

    public string rarityNameLocId => _rarityNameLocId;

    public Colour rarityBgColor { get; private set; } = Colour.White;

    public Colour rarityPanelColor { get; private set; } = Colour.White;

    public Colour raritySubPanelColor { get; private set; } = Colour.White;

    public Colour rarityTextUIColor { get; private set; } = Colour.White;

    public Picture? panelBGSprite => panelSprite.asset;

    public Picture? miniCardPanelBGSprite => miniCardPanelSprite.asset;

    public Picture? miniCardNoShadowPanelBGSprite => miniCardNoShadowPanelSprite.asset;

    public Picture? smallEntityPanelSprite => _smallEntityPanelSprite.asset;

    public Picture? tallEntityPanelSprite => _tallEntityPanelSprite.asset;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent: false);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        var sprites = new RecordSprites(assetManager, assetName, overrideInEvent: false);
        id = dataId;
        _rarityNameLocId = new LocalizableString($"{dataId}.name");
        panelSprite = sprites.At(PANEL_SPRITE_PATH);
        miniCardPanelSprite = sprites.At(MINI_CARD_PANEL_SPRITE_PATH);
        miniCardNoShadowPanelSprite = sprites.At(MINI_CARD_PANEL_NO_SHADOW_SPRITE_PATH);
        _smallEntityPanelSprite = sprites.At(SMALL_ENTITY_PANEL_SPRITE_PATH);
        _tallEntityPanelSprite = sprites.At(TALL_ENTITY_PANEL_SPRITE_PATH);
        if (
            DynamicViewDataUtilities.SetAsset<ViewDataColorMap>(
                assetManager,
                assetName,
                COLOR_MAP_PATH,
                isOptional: false,
                overrideInEvent: false
            ) is
            { } colours
        )
            ReadColours(colours);
    }

    private void ReadColours(ViewDataColorMap colours)
    {
        rarityBgColor = colours.GetColorForId(id, BG_COLOR_KEY);
        rarityPanelColor = colours.GetColorForId(id, PANEL_COLOR_KEY);
        raritySubPanelColor = colours.GetColorForId(id, SUB_PANEL_COLOR_KEY);
        rarityTextUIColor = colours.GetColorForId(id, TEXT_UI_COLOR_KEY);
    }
}

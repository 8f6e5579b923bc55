using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The name and the icon of an event.</summary>
public sealed class VantorEventViewData : IDynamicViewData
{
    public const string MILESTONE_BAR_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/TopHUD/Icon_MilestoneBar.png";

    private AssetReferenceSprite icon = new();
    private LocalizableString nameLocId = new();

    public string id { get; private set; } = "";

    public bool isEvent => true;

    public Picture? milestoneBarIconSprite => icon.asset;

    public string localizedName => nameLocId;

    public AssetReferencePrefab GetAssetReference() => new();

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        if (!overrideInEvent)
            throw new ArgumentException("EventViewData cannot Populate when 'overrideInEvent' is set to false.");

        (id, nameLocId) = (dataId, new LocalizableString($"{dataId}.name"));
        icon = new RecordSprites(assetManager, assetName, overrideInEvent).At(MILESTONE_BAR_ICON_SPRITE_PATH);
    }
}

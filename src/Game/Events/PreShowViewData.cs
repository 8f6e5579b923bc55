using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The colours, the picture and the teaser of one event. It comes in a small bundle of its own, before the event.</summary>
[Authored, ListedViewData]
public sealed class PreShowViewData : MilestoneTints, IViewData
{
    public string contentId = "";
    public Colour loadScreenBarTint = new(0.5f, 0.25f, 0.75f, 1);
    public Colour loadScreenTextTint = Colour.White;
    public Colour dialogPanelTint = Colour.Parse("#683CB5");
    public Colour dialogPanelHeaderTint = Colour.Parse("#20103B");
    public Colour dialogPanelDarkTint = Colour.Parse("#20103B");
    public Picture? notificationBubbleIcon;
    public Picture? preShowImage;

    /// <summary>Takes the day and the hour of the start.</summary>
    public LocalizableString preShowBlurbLoc = new("Event.teaser");

    /// <summary>An event whose bundle didn't come has plain colours and no pictures.</summary>
    public static PreShowViewData Of(string contentId, ViewDataManager viewDataManager) =>
        viewDataManager.Get<PreShowViewData>(look => look.contentId == contentId) ?? new() { contentId = contentId };

    public AssetReferencePrefab GetAssetReference() => new();
}

/// <summary>The colours of a page of prizes.</summary>
[Authored]
public abstract class MilestoneTints : DataAsset
{
    public Colour milestonePanelCompleteTint = Colour.Parse("#3D3D3D");
    public Colour milestonePanelUncompleteTint = Colour.Parse("#3D3D3D");
    public Colour milestoneTextTint = Colour.White;
    public Colour milestoneBGSideTint = Colour.Parse("#2E2E2E");
    public Colour milestoneBGMiddleTint = Colour.Parse("#3D3D3D");
    public Colour bonusBGSideTint = Colour.Parse("#2E2E2E");
    public Colour bonusBGMiddleTint = Colour.Parse("#3D3D3D");
    public Colour bonusTextTint = Colour.Parse("#FFEA35");
}

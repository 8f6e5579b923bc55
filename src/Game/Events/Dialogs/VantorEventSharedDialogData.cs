/*
 * Groups the title picture and the reward texts shared by event dialogs.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the dialogs of all events have in common.</summary>
[Authored]
public sealed class VantorEventSharedDialogData : DataAsset, IViewData
{
    public Picture tintableTitlePanelSprite = null!;
    public LocalizableString rewardMilestoneLocId = null!;
    public LocalizableString rewardBonusLocId = null!;
    public LocalizableString rewardAmountLocId = null!;

    /// <summary>
    /// Returns a new, default-constructed reference on each call, since no prefab is set here.
    /// </summary>
    public AssetReferencePrefab GetAssetReference() => new();
}

using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The crate that a message brings. It stands on the dialog and takes no height in it.</summary>
public sealed class MessageQueueGachaCreditSection : MessageQueueItemSection
{
    [Authored]
    private Sprite gachaIcon = null!;

    [Authored]
    private Label gachaNameText = null!;

    public override void Init(MessageQueueItem item, ScreenServices services)
    {
        if (item is not MessageQueueGachaItem crate || !services.rewardManager.HasReward(crate.gachaId))
            return;

        gachaNameText.Text = new LocalizableString($"{crate.gachaId}.name");
        gachaIcon.Picture = services.viewDataManager.OfCrate(crate.gachaId).goalIconSprite;
    }
}

using Tessaro.Engine;

namespace Vantor;

/// <summary>A message of the inbox. Its gifts scroll over a picture; a crate stands on the ribbon.</summary>
public sealed class MessageQueueItemDialog : GenericDialog
{
    /// <summary>The height that the sections leave free for the picture and the rows on it.</summary>
    private const float RoomForGifts = 470;
    private const float ExtraButtonWidth = 148;
    private const float SecondsBetweenRows = 0.06f;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private LayerableComponentSet topLayerableElements = new();

    /// <summary>Where the gifts start their flights.</summary>
    [Authored]
    public Transform container { get; private set; } = null!;

    public void Init(MessageQueuePayload payload, ScreenServices services)
    {
        Init(services, spacing: 0, closeOnUnderlayPress: false);
        scroller.Init(services.globalUpdateManager);
        if (payload.GetCrate(services.rewardManager) is { } crate)
            AddSection<MessageQueueGachaCreditSection, MessageQueueGachaCreditSectionData>().Init(crate, services);
        else
            AddGifts([.. payload.GetGifts(services.currencyManager)]);

        var data = services.viewDataManager.Get<MessageQueueItemDialogData>();
        var title = payload.type == MessageQueueType.credit ? data.creditTitleText : data.defaultTitleText;
        AddTitle(title, hasCloseButton: false, data.titleColour);
        AddText(payload.message, verticalPadding: 20);
        AddSpacer(RoomForGifts);
        AddButton(data.buttonText, GenericButtonColor.Green, HandleClosePress, ExtraButtonWidth).SetButtonName("closeButton");
        AddSpacer(20);
        FinalizeSections();
        layerables.Add(topLayerableElements);
        services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_PRESENTED);
    }

    private void AddGifts(MessageQueueCurrencyItem[] gifts)
    {
        var originalLayoutGroup = sectionLayout;
        sectionLayout = layoutGroup;
        AddSpacer(15);
        foreach (var (index, gift) in gifts.Index())
        {
            var row = AddRow(gift);
            row.Init(gift, services);
            row.PopIn(delay: (index + 2) * SecondsBetweenRows);
        }

        AddSpacer(15);
        sectionLayout = originalLayoutGroup;
    }

    private MessageQueueCreditRow AddRow(MessageQueueCurrencyItem gift) =>
        services.currencyManager.IsVantorCurrency(gift.currencyId)
            ? AddSection<MessageQueueCardCreditSection, MessageQueueCardCreditSectionData>()
            : AddSection<MessageQueueCurrencyCreditSection, MessageQueueCurrencyCreditSectionData>();
}

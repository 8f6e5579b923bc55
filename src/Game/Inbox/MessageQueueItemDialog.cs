using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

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
        Init(services, spacing: 0, closeOnUnderlayPress: true);
        scroller.Init(services.globalUpdateManager);
        if (payload.GetCrate(services.rewardManager) is { } crate)
            AddSection<MessageQueueGachaCreditSection>().Init(crate, services);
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
            ? AddSection<MessageQueueCardCreditSection>()
            : AddSection<MessageQueueCurrencyCreditSection>();
}

[Authored]
public sealed class MessageQueueItemDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString defaultTitleText = null!;
    public LocalizableString creditTitleText = null!;
    public LocalizableString buttonText = null!;
    public Colour titleColour = Colour.White;
}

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

[Authored]
public sealed class MessageQueueGachaCreditSectionData : MessageQueueItemSectionDataBase;

[Authored]
public abstract class MessageQueueItemSectionDataBase : ViewDataTemplate;

/// <summary>Shows one of the things that a message brings.</summary>
public abstract class MessageQueueItemSection : GenericDialogSectionBase
{
    public abstract void Init(MessageQueueItem item, ScreenServices services);
}

/// <summary>A row in the list of gifts.</summary>
public abstract class MessageQueueCreditRow : MessageQueueItemSection, IHideable
{
    [Authored]
    private Animator entry = null!;

    public bool isHidden => !Object.IsActive;

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;

    public void PopIn(float delay)
    {
        entry.Object.IsActiveSelf = false;
        lifetime.After(delay, () =>
        {
            entry.Object.IsActiveSelf = true;
            if (!isHidden)
                entry.Play("PopIn");
        });
    }
}

public sealed class MessageQueueCardCreditSection : MessageQueueCreditRow
{
    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private Label cardAmountText = null!;

    public override void Init(MessageQueueItem item, ScreenServices services)
    {
        var (cardId, amount) = (MessageQueueCurrencyItem)item;
        cardAmountText.Text = "x" + NumberFormatter.FormatDouble(amount);
        _layerableText.Add(lifetime.AddMiniCard(services, cardId, cardContainer).layerableElements);
    }
}

[Authored]
public sealed class MessageQueueCardCreditSectionData : MessageQueueItemSectionDataBase;

public sealed class MessageQueueCurrencyCreditSection : MessageQueueCreditRow
{
    [Authored]
    private Sprite currencyIcon = null!;

    [Authored]
    private Label currencyAmountText = null!;

    public override void Init(MessageQueueItem item, ScreenServices services)
    {
        var (currencyId, amount) = (MessageQueueCurrencyItem)item;
        currencyAmountText.Text = NumberFormatter.FormatDouble(amount);
        currencyIcon.Enabled = services.currencyManager.HasCurrency(currencyId);
        if (currencyIcon.Enabled)
            currencyIcon.Picture = services.viewDataManager.OfCurrency(currencyId).sprite;
    }
}

[Authored]
public sealed class MessageQueueCurrencyCreditSectionData : MessageQueueItemSectionDataBase;

/*
 * Builds the dialog that explains new cards and currencies, section by section. InitAssignedCards
 * shows the starting pair, while InitCard looks up one id and chooses the sections by its kind.
 * Both start with Begin, because the later helpers read the inherited services, and both end with
 * the button and FinalizeSections. Closing raises onCloseDialog once and leaves the removal to the
 * subscriber. The section classes below fill themselves from what their Init receives.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Wendel explains a new card or currency. Only its button closes it.</summary>
public sealed class FtueNewCardsDialog : CardWindow
{
    /// <summary>
    /// Height of the spacer that Begin puts above the title section.
    /// </summary>
    private const float RoomForHeader = 62;
    private const float Spacing = 10;

    [Authored]
    private Label messageLabel = null!;

    /// <summary>
    /// Set by the first close and not reset, so one dialog closes once.
    /// </summary>
    private bool isClosing;

    /// <summary>The subscriber removes the dialog.</summary>
    public event Action? onCloseDialog;

    private FtueNewCardsDialogData Data => DataOf<FtueNewCardsDialogData>();

    public void InitAssignedCards(ScreenServices services)
    {
        // Begin runs before its call's argument is evaluated, so the dialog's own Init is done by
        // the time DataOf reads the inherited services.
        Begin(services).InitForAssignedCards(DataOf<FtueNewCardsTitleSectionData>());
        messageLabel.Text = Data.localizedCardsMessage;
        AddSection<FtueNewCardsSection>().Init(DataOf<FtueNewCardsSectionData>(), services);
        AddContinueButton("ContinueButton");
        // Comes last, when the sections and the button have been added.
        FinalizeSections();
    }

    public void InitCard(string cardId, ScreenServices services)
    {
        // Uses the parameter, since the dialog's own Init only runs in Begin on the next line.
        var record = services.dataManager.GetData<ICurrencyData>(cardId);
        Begin(services).InitForCard(record, DataOf<FtueNewCardsTitleSectionData>());
        AddSection<FtueNewSingleCardSection>().Init(cardId, services);
        // Scheme, gang and support cards are told apart by currencyType, and a record that isn't a
        // VantorCurrencyData counts as a plain currency. A card of another type gets no explaining
        // section, just its tile and the button.
        switch (record)
        {
            case VantorCurrencyData { currencyType: VantorCurrencyType.Scheme }:
                ExplainSchemeCard(cardId);
                break;
            case VantorCurrencyData { currencyType: VantorCurrencyType.Gang } card:
                ExplainGangCard(card);
                break;
            case VantorCurrencyData { currencyType: VantorCurrencyType.Support }:
                ExplainSupportCard(cardId);
                break;
            case not VantorCurrencyData:
                ExplainCurrency(cardId);
                break;
        }

        AddContinueButton("ContinueButton");
        FinalizeSections();
    }

    /// <summary>Names the scheme that the card's character opens, if the loaded content has one.</summary>
    public void GenerateRequiredInfoSection(VantorCurrencyData card)
    {
        // Only the first character of a scheme counts as its opener: a scheme with the characters
        // A and B matches A's card and not B's. Without a match no row is added.
        if (FindScheme(scheme => scheme.associatedCharacterIds.FirstOrDefault() == card.associatedCharacterId) is { } opened)
            AddSection<FtueNewCardRequiredInfoSection>()
                .Init(
                    services.viewDataManager.OfScheme(opened.id),
                    DataOf<FtueNewCardRequiredInfoSectionData>(),
                    inFull: card.id == Data.TobrinBrasselId
                );
    }

    /// <summary>
    /// Empty on purpose of the rule above: the back button must not close the dialog.
    /// </summary>
    public override void HandleBackButtonPressed() { }

    public void HandleCloseDialog()
    {
        // A second press while the dialog is going away would otherwise repeat the sound and tell
        // the subscriber twice.
        if (isClosing)
            return;

        // Set before the event, so that a close that comes from within a subscriber is ignored
        // too.
        isClosing = true;
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onCloseDialog?.Invoke();
    }

    /// <summary>
    /// The inherited close press takes the same path, with its guard and sound.
    /// </summary>
    protected override void HandleClosePress() => HandleCloseDialog();

    /// <summary>
    /// Returns the title section for the caller to fill, as the title differs between the starting
    /// pair and a single card.
    /// </summary>
    private FtueNewCardsTitleSection Begin(ScreenServices services)
    {
        Init(services, Spacing, closeOnUnderlayPress: false);
        AddSpacer(RoomForHeader);
        return AddSection<FtueNewCardsTitleSection>();
    }

    private void ExplainSchemeCard(string cardId)
    {
        // Written before the lookup, so the message stands even when no opener is found.
        messageLabel.Text = Data.localizedSchemeCardMessage;
        // Finds the scheme whose first upgradeable currency is this card, then takes its first
        // character as the opener. No such scheme, or one without characters, means no section
        // about an opener.
        if (
            FindScheme(scheme => scheme.associatedUpgradeableCurrencyIds.FirstOrDefault() == cardId)
            is not { associatedCharacterIds: [{ } opener, ..] }
        )
            return;

        AddSection<FtueNewSchemeCardInfoSection>()
            .Init(
                DataOf<FtueNewSchemeCardInfoSectionData>(),
                services.currencyManager.GetVantorCharacterCurrency(opener),
                services
            );
    }

    private void ExplainGangCard(VantorCurrencyData card)
    {
        // The card's id decides which rows appear: one card runs a scheme, two others open one,
        // and any other gang card shows its perk alone.
        var runsScheme = card.id == Data.WendelGorrinId;
        var opensScheme = card.id == Data.TobrinBrasselId || card.id == Data.WendelPawsnugId;
        SayAbout(card.id);
        if (runsScheme)
            AddSection<FtueNewCardAutomateSection>().Init(DataOf<FtueNewCardAutomateSectionData>());
        if (opensScheme)
            GenerateRequiredInfoSection(card);

        // The perk gets its own heading only when no scheme role precedes it. For HelmoGorrinsId
        // both flags are false, so showTitlePanel is true.
        AddSection<FtueNewCardModifierInfoSection>()
            .Init(
                DataOf<FtueNewCardModifierInfoSectionData>(),
                services.currencyManager.GetVantorCurrency(card.id),
                services,
                showTitlePanel: !runsScheme && !opensScheme
            );
    }

    private void ExplainSupportCard(string cardId)
    {
        // Support cards share one message, whatever their id.
        messageLabel.Text = Data.localizedSupportCardMessage;
        AddSection<FtueNewCurrencyInfoSection>()
            .InitForSupportCard(
                DataOf<FtueNewCurrencyInfoSectionData>(),
                services.currencyManager.GetVantorCurrency(cardId),
                services.shared
            );
    }

    private void ExplainCurrency(string currencyId)
    {
        SayAbout(currencyId);
        AddSection<FtueNewCurrencyInfoSection>().InitForCurrency(DataOf<FtueNewCurrencyInfoSectionData>(), currencyId);
    }

    /// <summary>About anything else Wendel says the line that the layout gives him.</summary>
    private void SayAbout(string id)
    {
        // The keys are authored ids, so none may be null. If two were equal, the later entry would
        // win.
        var lines = new Dictionary<string, LocalizableString>
        {
            [Data.WendelGorrinId] = Data.localizedWendelGorrinMessage,
            [Data.TobrinBrasselId] = Data.localizedTobrinMessage,
            [Data.WendelPawsnugId] = Data.localizedWendelPawsnugMessage,
            [Data.HelmoGorrinsId] = Data.localizedHelmoGorrinsMessage,
            [Data.beerId] = Data.localizedBeerMessage,
            [Data.eggId] = Data.localizedEggMessage,
        };
        if (lines.TryGetValue(id, out var line))
            messageLabel.Text = line;
    }

    /// <summary>
    /// Takes the first match in the order of the loaded data, or null.
    /// </summary>
    private IBusinessData? FindScheme(Func<IBusinessData, bool> fits) =>
        services.dataManager.GetAllData<IBusinessData>().FirstOrDefault(fits);

    /// <summary>
    /// View data is found by its type alone, so no id is needed.
    /// </summary>
    private T DataOf<T>()
        where T : class, IViewData => services.viewDataManager.Get<T>();
}

/// <summary>A card or a currency in its glow.</summary>
public sealed class FtueNewSingleCardSection : FtueCardTileSection
{
    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private Transform sparkleContainer = null!;

    public void Init(string cardId, ScreenServices services)
    {
        InitCard(cardId, cardContainer, services);
        // The sparkle gets the same layers that the tile was laid onto just before.
        lifetime.AddEffect<CardUnlockSparkleViewData>(services, sparkleContainer, _layerableElements);
    }
}

/// <summary>
/// Has no fields, since the section takes what it shows from the card's id.
/// </summary>
[Authored]
public sealed class FtueNewSingleCardSectionData : ViewDataTemplate;

/// <summary>The scheme that a gang card opens.</summary>
public sealed class FtueNewCardRequiredInfoSection : FtueSchemeRowSection
{
    /// <summary>
    /// With inFull the row has the scheme's full name, otherwise the short one; the dialog asks for
    /// the full name only for TobrinBrasselId.
    /// </summary>
    public void Init(SchemeViewData scheme, FtueNewCardRequiredInfoSectionData data, bool inFull) =>
        Show(scheme.schemeIconWithBacking, data.localizedTitle, inFull ? scheme.localizedName : scheme.localizedShortName);
}

[Authored]
public sealed class FtueNewCardRequiredInfoSectionData : ViewDataTemplate
{
    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}

/// <summary>A row of the new-cards dialog that says what a gang card does for one scheme.</summary>
public abstract class FtueSchemeRowSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label schemeNameLabel = null!;

    /// <summary>
    /// Shared by the rows for running and for opening a scheme, which differ only in what they
    /// pass.
    /// </summary>
    protected void Show(Picture? icon, string title, string schemeName) =>
        (schemeIcon.Picture, titleLabel.Text, schemeNameLabel.Text) = (icon, title, schemeName);
}

/// <summary>Who opens a new scheme.</summary>
public sealed class FtueNewSchemeCardInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label characterNameLabel = null!;

    [Authored]
    private MiniCardView miniCardView = null!;

    public void Init(FtueNewSchemeCardInfoSectionData data, VantorCurrency opener, ScreenServices services)
    {
        titleLabel.Text = data.localizedTitle;
        // The opener's name comes from its card's view data, found by upgradeableId.
        characterNameLabel.Text = services.viewDataManager.OfCard(opener.upgradeableId).localizedShortName;
        miniCardView.Init(opener, services);
        // The section's layers don't hold the mini card's own yet, so it is shifted against the
        // others only. Its layers join them on the next line.
        miniCardView.ShiftAbove(_layerableElements);
        _layerableElements.Add(miniCardView.layerableElements);
    }
}

[Authored]
public sealed class FtueNewSchemeCardInfoSectionData : ViewDataTemplate
{
    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}

/// <summary>The scheme that the first gang card runs.</summary>
public sealed class FtueNewCardAutomateSection : FtueSchemeRowSection
{
    public void Init(FtueNewCardAutomateSectionData data) =>
        Show(data.spriteSchemeIcon, data.LocalizedAutomate, data.LocalizedSchemeName);
}

[Authored]
public sealed class FtueNewCardAutomateSectionData : ViewDataTemplate
{
    [Authored("automateLocId")]
    public LocalizableString LocalizedAutomate { get; private set; } = null!;

    [Authored("schemeNameLocId")]
    public LocalizableString LocalizedSchemeName { get; private set; } = null!;

    [Authored]
    public Picture spriteSchemeIcon { get; private set; } = null!;
}

/*
 * Fills a dialog section in one of two ways, with texts from FtueNewCurrencyInfoSectionData.
 * InitForCurrency shows a title and an explanation, while InitForSupportCard shows one sentence
 * about the card's effect and takes its height from it. Neither method turns back on what the
 * other turned off, so a section serves one of the two.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What a currency is good for, or how support cards work.</summary>
public sealed class FtueNewCurrencyInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label infoLabel = null!;

    [Authored]
    private Sprite bgPanel = null!;

    [Authored]
    private Label suportCardInfoLabel = null!;

    /// <summary>
    /// Picks the texts by comparing the id with the two in the data. Any other id leaves the title
    /// and the explanation as they were.
    /// </summary>
    public void InitForCurrency(FtueNewCurrencyInfoSectionData data, string currencyId)
    {
        suportCardInfoLabel.Enabled = false;
        if (currencyId == data.beerId)
            (titleLabel.Text, infoLabel.Text) = (data.localizedBeer, data.localizedBeerInfo);
        else if (currencyId == data.eggId)
            (titleLabel.Text, infoLabel.Text) = (data.localizedEgg, data.localizedEggInfo);
    }

    public void InitForSupportCard(FtueNewCurrencyInfoSectionData data, VantorCurrency card, SharedViewData shared)
    {
        var effect = card.MainModifier();
        titleLabel.Enabled = infoLabel.Enabled = bgPanel.Enabled = false;
        // The argument order must match the placeholders: first the power that is helped, then the
        // multiplier at the card's current level.
        suportCardInfoLabel.Text = data.localizedSupportCardInfo.FormatLocalized(
            shared.GetLocalizedPowerLoc(effect.modifierCategory),
            shared.GetMultiplierText(effect.modifierType, effect.GetAmount(card.currentLevel))
        );
        // Read after the text is set, because the label's size follows from its sentence.
        height = suportCardInfoLabel.Transform.Size.Y;
    }
}

[Authored]
public sealed class FtueNewCurrencyInfoSectionData : ViewDataTemplate
{
    [Authored]
    public string beerId { get; private set; } = null!;

    /// <summary>
    /// Compared only after beerId, so beer's texts win if both ids are equal.
    /// </summary>
    [Authored]
    public string eggId { get; private set; } = null!;

    [Authored("beerLocId")]
    public LocalizableString localizedBeer { get; private set; } = null!;

    [Authored("beerInfoId")]
    public LocalizableString localizedBeerInfo { get; private set; } = null!;

    [Authored("eggLocId")]
    public LocalizableString localizedEgg { get; private set; } = null!;

    [Authored("eggInfoId")]
    public LocalizableString localizedEggInfo { get; private set; } = null!;

    /// <summary>{0} is what it helps with, {1} by how much.</summary>
    [Authored("supportCardInfoId")]
    public LocalizableString localizedSupportCardInfo { get; private set; } = null!;
}

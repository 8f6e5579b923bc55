using Tessaro.Engine;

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

    public void InitForCurrency(FtueNewCurrencyInfoSectionData data, string currencyId)
    {
        suportCardInfoLabel.Enabled = false;
        if (currencyId == data.beerId)
            (titleLabel.Text, infoLabel.Text) = (data.localizedBeer, data.localizedBeerInfo);
        else if (currencyId == data.eggId)
            (titleLabel.Text, infoLabel.Text) = (data.localizedEgg, data.localizedEggInfo);
    }

    public void InitForSupportCard(FtueNewCurrencyInfoSectionData data)
    {
        titleLabel.Enabled = infoLabel.Enabled = bgPanel.Enabled = false;
        suportCardInfoLabel.Text = data.localizedSupportCardInfo;
        height = suportCardInfoLabel.Transform.Size.Y;
    }
}

using Tessaro.Engine;

namespace Vantor;

public sealed class MessageQueueCurrencyCreditSection : MessageQueueCreditRow
{
    [Authored]
    private Sprite currencyIcon = null!;

    [Authored]
    private Label currencyAmountText = null!;

    public override void Init(MessageQueueItem item, ScreenServices services)
    {
        var (currencyId, amount) = (MessageQueueCurrencyItem)item;
        currencyAmountText.Text = OfferLooks.AmountText(amount); // as the store has promised it
        currencyIcon.Enabled = services.currencyManager.HasCurrency(currencyId);
        if (currencyIcon.Enabled)
            currencyIcon.Picture = services.viewDataManager.OfCurrency(currencyId).sprite;
    }
}

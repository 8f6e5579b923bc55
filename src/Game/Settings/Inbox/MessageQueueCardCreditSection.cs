using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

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

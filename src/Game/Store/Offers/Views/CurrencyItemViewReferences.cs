using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The place of one of an offer's rewards: its card and its amount.</summary>
public sealed class CurrencyItemViewReferences : Component
{
    private const double LeastShortenedAmount = 10000;

    [Authored]
    private Transform itemCard = null!;

    [Authored]
    private Label itemText = null!;

    public CardView Show(BundleRewardItem item, Lifetime lifetime, ScreenServices services)
    {
        var isCard = services.currencyManager.IsVantorCurrency(item.rewardId);
        itemText.Text =
            item.amount >= LeastShortenedAmount
                ? NumberFormatter.FormatDouble(item.amount, 2, 2)
                : FormattableString.Invariant($"{(isCard ? "x" : "")}{item.amount}");

        var tile = isCard ? AddCard(item.rewardId, lifetime, services) : AddCurrency(item.rewardId, lifetime, services);
        tile.DisableRayCastReceive();
        return tile;
    }

    private CardView AddCard(string id, Lifetime lifetime, ScreenServices services)
    {
        var tile = lifetime.AddView<CardView>(services.viewManager, services.GetCardViewData(id), itemCard);
        tile.InitAsCardReward(services.currencyManager.GetVantorCurrency(id), services);
        return tile;
    }

    private CardView AddCurrency(string id, Lifetime lifetime, ScreenServices services)
    {
        var currency = services.viewDataManager.OfCurrency(id);
        var tile = lifetime.AddView<CardView>(services.viewManager, currency, itemCard);
        tile.InitAsCurrencyReward(currency);
        return tile;
    }
}

using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>Buys a product for a currency of the game. It does nothing if the player can't pay.</summary>
/// <param name="onRewardResult">Gets the payout just before it is credited, so that it can fly to the bar.</param>
/// <param name="gachaRewardResults">For a crate: what was drawn from its bag.</param>
public sealed class PurchaseNonPremiumProductAction(
    IProduct product,
    ICurrencyManager currencyManager,
    VantorRewardManager rewardManager,
    IDataManager dataManager,
    IUserData userData,
    Action<RewardResult[]>? onRewardResult,
    ITimerService timerService,
    RewardResult[]? gachaRewardResults
) : IBackendAction
{
    public string productId = product.productData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public double currencyFinalAmount;
    public double delta;
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    public bool requiresResponse => Reward is IBackendReward;

    public bool IsPaid { get; private set; }

    private IReward Reward => rewardManager.GetReward(product.productData.rewardId);

    public void Do()
    {
        if (requiresResponse || !TryPay())
            return;

        if (gachaRewardResults is not null && Reward.rewardData is GachaRewardData)
            PayOut(gachaRewardResults, null);
        else
            rewardManager.ClaimReward(product.productData.rewardId, results => PayOut(results, Reward), timestamp);
    }

    public void HandleRemoteResponse(JsonElement response)
    {
        if (TryPay())
            PayOut(
                PurchaseNonPremiumProductBackendResponsePayload.Read(response, Reward.rewardData is GachaRewardData).rewards,
                null
            );
    }

    private bool TryPay()
    {
        var (currencyId, cost) = (product.productData.currencyId, product.GetCost(timestamp));
        if (!currencyManager.HasCurrencyAmount(currencyId, cost))
            return false;

        delta = cost;
        currencyManager.RemoveCurrencyAmount(currencyId, cost);
        currencyFinalAmount = TrackwellActionUtil.GetCurrencyBalance(currencyManager, currencyId);
        (product as IncrementingProduct)?.CountPurchase(timestamp);
        if (product.productData is BaseOfferData)
            userData.FindContentSavedData(dataManager)?.GetOfferSavedData(productId)?.Purchase();
        return IsPaid = true;
    }

    /// <param name="reward">What has reported the results, if anything has.</param>
    private void PayOut(RewardResult[] results, IReward? reward)
    {
        onRewardResult?.Invoke(results);
        Payouts.Credit(currencyManager, reward, results, rewards);
    }
}

/// <summary>The server's answer to the purchase of a reward that only the server can work out.</summary>
public sealed record PurchaseNonPremiumProductBackendResponsePayload(RewardResult[] rewards, bool isGacha)
{
    public static PurchaseNonPremiumProductBackendResponsePayload Read(JsonElement answer, bool isGacha) =>
        new(RecordJson.Read<RewardResult[]>(answer.GetProperty(nameof(rewards)).GetRawText())!, isGacha);
}

using Tessaro.Engine;

namespace Vantor;

/// <summary>A fan of up to three rewards. Of three, the first stands in the middle and in front.</summary>
public sealed class CardSpread : LivingComponent
{
    [Authored]
    private CurrencyItemViewReferences left = null!;

    [Authored]
    private CurrencyItemViewReferences center = null!;

    [Authored]
    private CurrencyItemViewReferences right = null!;

    private LayerableComponentSet layerableElements = null!;
    private ScreenServices services = null!;
    private BundleRewardData? bundleRewardData;
    private Lifetime cards = new();

    /// <param name="layerableElements">Takes the cards.</param>
    /// <param name="bundleRewardData">Has the amounts. Without it the caller writes them.</param>
    public void Setup(
        CardSpreadParams spread,
        LayerableComponentSet layerableElements,
        ScreenServices services,
        BundleRewardData? bundleRewardData
    )
    {
        (this.layerableElements, this.services, this.bundleRewardData) = (layerableElements, services, bundleRewardData);
        Object.IsActiveSelf = true;
        RemoveCardViews();
        if (spread.RewardIds.Count > 3)
            Log.Warning("More than 3 reward IDs were passed into this CardSpread, only the first three will be handled.");

        switch (spread.RewardIds)
        {
            case []:
                Log.Warning("No rewardsIds were passed into this CardSpread, no cards will be displayed.");
                break;
            case [var only]:
                Fill(center, only, spread.LargeCardScale, 0, 0);
                break;
            case [var first, var second]:
                Fill(left, first, spread.LargeCardScale, -spread.TwoCardSpacing / 2, spread.TwoCardYOffset);
                Fill(right, second, spread.LargeCardScale, spread.TwoCardSpacing / 2, spread.TwoCardYOffset);
                break;
            case [var first, var second, var third, ..]:
                Fill(left, second, spread.SmallCardScale, -spread.ThreeCardSpacing, 0);
                Fill(right, third, spread.SmallCardScale, spread.ThreeCardSpacing, 0);
                Fill(center, first, spread.LargeCardScale, 0, 0);
                break;
        }
    }

    public void SetupMiniCard(CurrencyItemViewReferences slot, string rewardId)
    {
        slot.ShowCard(rewardId, layerableElements, cards, services);
        cards.OnEnd(() => slot.Object.IsActiveSelf = false);
    }

    public void SetupRewardAmount(string rewardId, Label text)
    {
        if (bundleRewardData is not null)
            text.Text = FormattableString.Invariant($"x{GetRewardAmount(rewardId)}");
    }

    /// <summary>0 for a reward that the bundle doesn't hold.</summary>
    public double GetRewardAmount(string rewardId) =>
        bundleRewardData?.rewards.Where(item => item.rewardId == rewardId).Select(item => item.amount).FirstOrDefault() ?? 0;

    public void RemoveCardViews()
    {
        cards.End();
        cards = lifetime.Nested();
    }

    private void Fill(CurrencyItemViewReferences slot, string rewardId, float scale, float x, float y)
    {
        slot.itemTransform.Offset = new(x, y);
        slot.itemCard.LocalScale = new(scale);
        SetupMiniCard(slot, rewardId);
        SetupRewardAmount(rewardId, slot.itemText);
    }

    /// <param name="RewardIds">The most important first.</param>
    /// <param name="TwoCardSpacing">From the middle of a card to that of the next, like the spacing of three.</param>
    public readonly record struct CardSpreadParams(
        IReadOnlyList<string> RewardIds,
        float LargeCardScale,
        float SmallCardScale,
        float TwoCardYOffset,
        float TwoCardSpacing,
        float ThreeCardSpacing
    );
}

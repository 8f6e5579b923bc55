namespace Vantor;

/// <summary>How often a product was bought since its price last went back.</summary>
public sealed class IncrementingProductSavedData(string productId, long lastResetTime, int purchaseAmount)
{
    public string productId { get; } = productId;

    /// <summary>Unix milliseconds.</summary>
    public long lastResetTime { get; private set; } = lastResetTime;

    public int purchaseAmount { get; private set; } = purchaseAmount;

    public void Reset(long time)
    {
        lastResetTime = time;
        purchaseAmount = 0;
    }

    public void Purchase() => purchaseAmount++;
}

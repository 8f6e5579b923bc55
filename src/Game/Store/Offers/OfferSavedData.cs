namespace Vantor;

/// <summary>How often an offer has begun and was bought, and when it ends. -1 stands for a number that isn't kept.</summary>
public sealed class OfferSavedData(string productId, int purchaseCount, int activationCount, long expiry)
{
    public string productId { get; } = productId;

    public int purchaseCount { get; private set; } = purchaseCount;

    public int activationCount { get; private set; } = activationCount;

    /// <summary>Unix milliseconds; 0 for an offer without end.</summary>
    public long expiry { get; private set; } = expiry;

    /// <summary>The offer is gone; only the number of its activations is kept.</summary>
    public bool markForDeletion { get; private set; } = purchaseCount < 0;

    /// <summary>It may not begin again, nor last longer than its <see cref="expiry"/>.</summary>
    public bool HasNoActivationLeft(BaseOfferData offer) => offer.maxActivations >= 0 && activationCount >= offer.maxActivations;

    public bool IsSoldOut(BaseOfferData offer) => offer.purchaseLimit >= 0 && purchaseCount >= offer.purchaseLimit;

    public void Reactivate(long expiry)
    {
        markForDeletion = false;
        purchaseCount = 0;
        this.expiry = expiry;
    }

    public void MarkForDeletion()
    {
        markForDeletion = true;
        purchaseCount = -1;
        expiry = -1;
    }

    public void Purchase() => purchaseCount++;

    public void IncrementActivations() => activationCount = Math.Max(activationCount, 0) + 1;
}

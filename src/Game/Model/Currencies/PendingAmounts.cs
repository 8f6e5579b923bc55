namespace Vantor;

/// <summary>
/// The rewards of one currency that the player has but doesn't see yet. Each holds back at most one change of its
/// amount, from when the change happens until the reward has arrived on screen.
/// </summary>
internal sealed class PendingAmounts
{
    private readonly OrderedDictionary<string, Pending> pending = [];

    /// <summary>Held back by rewards that were dropped; the next reward of the same amount brings it in.</summary>
    private readonly List<double> orphans = [];

    /// <summary>What the shown amount is behind the real one.</summary>
    public double HeldBack => orphans.Sum() + pending.Values.Sum(pending => pending.HoldsBack ? pending.Amount : 0);

    public string Add(double amount)
    {
        var eventId = NewId.Text();
        pending.Add(eventId, new Pending(amount) { HoldsBack = orphans.Remove(amount) });
        return eventId;
    }

    public bool IsAwaited(double change) => FindWaiting(change) is not null;

    /// <returns>Whether a reward waited for this change and now keeps it from sight.</returns>
    public bool HoldBack(double change)
    {
        if (FindWaiting(change) is not { } pending)
            return false;

        pending.HoldsBack = true;
        return true;
    }

    /// <returns>Whether there was such a reward.</returns>
    public bool Release(string eventId) => pending.Remove(eventId);

    public void Drop(string eventId)
    {
        if (this.pending.Remove(eventId, out var pending) && pending.HoldsBack)
            orphans.Add(pending.Amount);
    }

    public void ReleaseAll()
    {
        pending.Clear();
        orphans.Clear();
    }

    /// <summary>Gives up amounts that no reward will release any more.</summary>
    public void ReleaseOrphans() => orphans.Clear();

    private Pending? FindWaiting(double change)
    {
        foreach (var pending in pending.Values)
        {
            if (!pending.HoldsBack && pending.Amount == change)
                return pending;
        }

        return null;
    }

    private sealed class Pending(double amount)
    {
        public double Amount => amount;

        public bool HoldsBack { get; set; }
    }
}

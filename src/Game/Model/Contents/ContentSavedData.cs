using System.Globalization;

namespace Vantor;

/// <summary>The player's way through a content: how often each season slot was completed and which one is played now.</summary>
public class ContentSavedData : SavedRecord
{
    public const string HAS_STARTED = "hasStarted";
    public const string PLAYTHROUGH_AMOUNT = "playthroughAmount";
    public const string CURRENT_SEASON_INDEX = "currentSeasonIndex";

    public ContentSavedData()
        : this(false, [], 0) { }

    public ContentSavedData(bool hasStarted, int[] playthroughAmounts, int currentPlaythroughIndex)
    {
        this.hasStarted = hasStarted;
        this.playthroughAmounts = playthroughAmounts;
        currentSeasonIndex = currentPlaythroughIndex;
    }

    public bool hasStarted { get; private set; }

    public int[] playthroughAmounts { get; }

    /// <summary>The slot being played; -1 when a content that doesn't loop is over.</summary>
    public int currentSeasonIndex { get; private set; }

    protected bool IsPlayingASlot => currentSeasonIndex >= 0 && currentSeasonIndex < playthroughAmounts.Length;

    public void BeginContent() => hasStarted = true;

    /// <summary>Counts the slot being played as completed and moves on to the next one.</summary>
    public void IncrementPlaythrough(IContentData contentData)
    {
        if (!IsPlayingASlot)
            return;

        playthroughAmounts[currentSeasonIndex]++;
        currentSeasonIndex = contentData.GetNextSeasonDataIndex(this);
    }

    /// <summary>
    /// A slot that opens after the earlier ones were completed several times starts one playthrough below them,
    /// so that it isn't far too easy for the player who reaches it.
    /// </summary>
    public void SetNewSeasonPlaythrough()
    {
        if (!IsPlayingASlot || playthroughAmounts[currentSeasonIndex] != 0)
            return;

        var completedBefore = playthroughAmounts.TakeWhile(amount => amount != 0);
        playthroughAmounts[currentSeasonIndex] = Math.Max(completedBefore.DefaultIfEmpty(0).Min() - 1, 0);
    }

    protected override void Exchange(SavedFields fields)
    {
        hasStarted = fields.Bool(HAS_STARTED, hasStarted);
        currentSeasonIndex = fields.Int(CURRENT_SEASON_INDEX, currentSeasonIndex);
        var amounts = fields.In(PLAYTHROUGH_AMOUNT);
        for (var slot = 0; slot < playthroughAmounts.Length; slot++)
            playthroughAmounts[slot] = amounts.Int(slot.ToString(CultureInfo.InvariantCulture), playthroughAmounts[slot]);
    }
}

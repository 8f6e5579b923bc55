namespace Vantor;

/// <summary>The player's way through a content: how often each season slot was completed and which one is played now.</summary>
public class ContentSavedData : ISavedData
{
    public const string HAS_STARTED = "hasStarted";
    public const string PLAYTHROUGH_AMOUNT = "playthroughAmount";
    public const string CURRENT_SEASON_INDEX = "currentSeasonIndex";

    private string hasStartedKey = "";
    private string currentPlaythroughIndexKey = "";
    private string[] playthroughAmountKeys = [];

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

    public bool markedForDeletion { get; private set; }

    public virtual GameStateChange statesToDeleteSavedDataOn => GameStateChange.None;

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

    public void MarkForDeletion() => markedForDeletion = true;

    public virtual void Load(string id, IKeyValueGameSave gameSave)
    {
        hasStartedKey = SavedDataUtilities.GetKey(id, HAS_STARTED);
        playthroughAmountKeys = SavedDataUtilities.GetKeys(id, PLAYTHROUGH_AMOUNT, playthroughAmounts.Length);
        currentPlaythroughIndexKey = SavedDataUtilities.GetKey(id, CURRENT_SEASON_INDEX);

        hasStarted = gameSave.GetBool(hasStartedKey, false);
        for (var slot = 0; slot < playthroughAmounts.Length; slot++)
            playthroughAmounts[slot] = gameSave.GetInt(playthroughAmountKeys[slot], 0);
        currentSeasonIndex = gameSave.GetInt(currentPlaythroughIndexKey, 0);
    }

    public virtual void Save(string id, IKeyValueGameSave gameSave)
    {
        if (markedForDeletion)
        {
            gameSave.RemoveBoolKey(hasStartedKey);
            foreach (var key in playthroughAmountKeys)
                gameSave.RemoveIntKey(key);
            gameSave.RemoveIntKey(currentPlaythroughIndexKey);
            markedForDeletion = false;
            return;
        }

        gameSave.SetBool(hasStartedKey, hasStarted);
        for (var slot = 0; slot < playthroughAmounts.Length; slot++)
            gameSave.SetInt(playthroughAmountKeys[slot], playthroughAmounts[slot]);
        gameSave.SetInt(currentPlaythroughIndexKey, currentSeasonIndex);
    }
}

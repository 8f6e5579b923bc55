namespace Vantor;

/// <summary>What a player has made of a scheme.</summary>
public class BusinessSavedData : ISavedData
{
    public const string IS_UNLOCKED = "isUnlocked";
    public const string PROGRESSION = "progression";
    public const string IS_AUTOMATED = "isAutomated";
    public const string BREAKPOINT_LEVEL = "breakpointLevel";
    public const string START_PRODUCTION_TIME = "startProductionTime";

    private string isUnlockedKey = "";
    private string progressionKey = "";
    private string isAutomatedKey = "";
    private string breakpointLevelKey = "";
    private string startProductionTimeKey = "";

    public bool isUnlocked { get; private set; }

    /// <summary>The customers.</summary>
    public int progression { get; private set; }

    public bool isAutomated { get; private set; }

    /// <summary>The number of breakpoints reached.</summary>
    public int breakpointLevel { get; private set; }

    /// <summary>When the current cycle began, in UTC.</summary>
    public DateTime startProducingTime { get; private set; }

    public bool isPurchased => progression > 0;

    public virtual bool markedForDeletion { get; private set; }

    public virtual GameStateChange statesToDeleteSavedDataOn => GameStateChange.None;

    public virtual void Load(string id, IKeyValueGameSave gameSave)
    {
        isUnlockedKey = SavedDataUtilities.GetKey(id, IS_UNLOCKED);
        progressionKey = SavedDataUtilities.GetKey(id, PROGRESSION);
        isAutomatedKey = SavedDataUtilities.GetKey(id, IS_AUTOMATED);
        breakpointLevelKey = SavedDataUtilities.GetKey(id, BREAKPOINT_LEVEL);
        startProductionTimeKey = SavedDataUtilities.GetKey(id, START_PRODUCTION_TIME);

        isUnlocked = gameSave.GetBool(isUnlockedKey, false);
        progression = gameSave.GetInt(progressionKey, 0);
        isAutomated = gameSave.GetBool(isAutomatedKey, false);
        breakpointLevel = gameSave.GetInt(breakpointLevelKey, 0);
        startProducingTime = UnixTime.ToDateTime(gameSave.GetLong(startProductionTimeKey, 0));
    }

    public virtual void Save(string id, IKeyValueGameSave gameSave)
    {
        if (markedForDeletion)
            RemoveKeys(gameSave);
        else
            WriteKeys(gameSave);
        markedForDeletion = false;
    }

    public virtual void MarkForDeletion() => markedForDeletion = true;

    public virtual BreakpointProgression BuyBusiness(IBreakpointSequence breakpointSequence) =>
        IncrementProgression(1, breakpointSequence);

    public virtual BreakpointProgression IncrementProgression(int value, IBreakpointSequence breakpointSequence)
    {
        breakpointLevel = GetBreakpointLevelWith(value, breakpointSequence);
        progression = ProgressionWith(value);
        return GetBreakpointProgression(breakpointSequence);
    }

    /// <summary>The breakpoint level that so many more customers would reach.</summary>
    public int GetBreakpointLevelWith(int value, IBreakpointSequence breakpointSequence) =>
        breakpointSequence.GetBreakpointLevel(breakpointLevel, ProgressionWith(value));

    public virtual BreakpointProgression GetBreakpointProgression(IBreakpointSequence breakpointSequence) =>
        new(
            breakpointSequence.GetBreakpointProgression(breakpointLevel - 1),
            breakpointSequence.GetBreakpointProgression(breakpointLevel),
            progression
        );

    public virtual void Unlock() => isUnlocked = true;

    public virtual void Automate() => isAutomated = true;

    public virtual void BeginProduction(DateTime time) => startProducingTime = time;

    /// <summary>Back to the beginning of a season; what was unlocked stays so.</summary>
    public virtual void Ascend()
    {
        progression = 0;
        isAutomated = false;
        breakpointLevel = 0;
        startProducingTime = UnixTime.Zero;
    }

    private int ProgressionWith(int value) => (int)Math.Min((long)progression + value, int.MaxValue);

    private void WriteKeys(IKeyValueGameSave gameSave)
    {
        gameSave.SetBool(isUnlockedKey, isUnlocked);
        gameSave.SetInt(progressionKey, progression);
        gameSave.SetBool(isAutomatedKey, isAutomated);
        gameSave.SetInt(breakpointLevelKey, breakpointLevel);
        gameSave.SetLong(startProductionTimeKey, UnixTime.ToMilliseconds(startProducingTime));
    }

    private void RemoveKeys(IKeyValueGameSave gameSave)
    {
        gameSave.RemoveBoolKey(isUnlockedKey);
        gameSave.RemoveIntKey(progressionKey);
        gameSave.RemoveBoolKey(isAutomatedKey);
        gameSave.RemoveIntKey(breakpointLevelKey);
        gameSave.RemoveLongKey(startProductionTimeKey);
    }
}

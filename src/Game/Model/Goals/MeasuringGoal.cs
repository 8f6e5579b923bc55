namespace Vantor;

/// <summary>A goal whose progress is something that the season has anyway, such as its number of customers.</summary>
public abstract class MeasuringGoal<TData>(
    ISeason season,
    TData data,
    GoalSequenceSavedData savedData,
    IDifficultyManager difficultyManager
) : Goal<TData>(season, data, savedData, difficultyManager)
    where TData : IGoalData
{
    public override void Activate()
    {
        goalSequenceSavedData.SetProgression(Measure());
        base.Activate();
    }

    protected abstract double Measure();

    /// <summary>Tells nobody where nothing has come of it, for instance of one customer more at a scheme that needs ten.</summary>
    protected void MeasureAgain()
    {
        var measured = Measure();
        if (measured != goalSequenceSavedData.progression)
            Progress(() => goalSequenceSavedData.SetProgression(measured));
    }

    protected void WatchCustomers(IBusiness scheme)
    {
        void Handle(IBusiness changed, BreakpointProgression breakpointProgression, int value) => MeasureAgain();
        Watch(() => scheme.onIncrementProgression += Handle, () => scheme.onIncrementProgression -= Handle);
    }

    protected void WatchAutomation(IBusiness scheme)
    {
        void Handle(IBusiness changed) => MeasureAgain();
        Watch(() => scheme.onAutomate += Handle, () => scheme.onAutomate -= Handle);
    }
}

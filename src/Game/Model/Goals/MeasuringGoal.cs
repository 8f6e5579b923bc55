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
    private double measured;

    public override void Activate()
    {
        StartFromMeasure();
        base.Activate();
    }

    protected abstract double Measure();

    protected void StartFromMeasure()
    {
        measured = Measure();
        if (!goalSequenceSavedData.isDone) // an update may have put this goal in the place of one that was done
            goalSequenceSavedData.SetProgression(measured);
    }

    /// <summary>Adds only the difference since the last measurement, so that a correction by the server isn't lost.</summary>
    protected void MeasureAgain()
    {
        var before = measured;
        measured = Measure();
        Count(measured - before);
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

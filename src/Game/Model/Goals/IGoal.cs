namespace Vantor;

/// <summary>The live goal of a slot: it watches the season and counts towards its target.</summary>
public interface IGoal
{
    event OnGoalProgressDelegate? onProgress;

    Action<IGoal>? onClaim { get; set; }

    IGoalData goalData { get; }

    GoalSequenceSavedData goalSequenceSavedData { get; }

    double targetProgression { get; }

    float normalizedProgress { get; }

    bool canClaim { get; }

    void Claim();

    void Activate();

    void Deactivate();
}

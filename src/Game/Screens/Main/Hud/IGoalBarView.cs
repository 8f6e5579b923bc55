namespace Vantor;

/// <summary>The season's goals, above the schemes.</summary>
public interface IGoalBarView : IView, ICorrallable
{
    /// <summary>Raised when the player starts to claim a goal.</summary>
    event Action? onGoalFlowBegin;

    event Action? onNewGoalAppear;

    /// <summary>Raised when a goal pays, with the reward's id, its results, and whether they come from a crate.</summary>
    event Action<string, RewardResult[], bool>? onGoalGachaOpen;

    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    void Init(ScreenServices services);

    void LoadSeason(VantorContent content);

    void OnSchemeScreenEnabled();
}

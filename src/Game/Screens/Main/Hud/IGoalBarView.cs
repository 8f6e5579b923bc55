namespace Vantor;

/// <summary>The season's goals, above the schemes.</summary>
public interface IGoalBarView : IView, ICorrallable
{
    /// <summary>The player claims a goal.</summary>
    event Action? onGoalFlowBegin;

    event Action? onNewGoalAppear;

    /// <summary>A goal pays: the reward's id, what it pays, and whether that comes out of a crate.</summary>
    event Action<string, RewardResult[], bool>? onGoalGachaOpen;

    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    void Init(ScreenServices services);

    void LoadSeason(VantorContent content);

    void OnSchemeScreenEnabled();
}

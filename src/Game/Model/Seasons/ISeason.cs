namespace Vantor;

/// <summary>One chapter of a content: its schemes, its goal slots, and the way out of it.</summary>
public interface ISeason : IModifier, IModifiable
{
    /// <summary>A slot received its goal, or none because its sequence is exhausted.</summary>
    Action<IGoal?, int>? onCreateGoal { get; set; }

    Action<IGoal>? onClaimGoal { get; set; }

    /// <summary>The season has been reset; its content loads the next one.</summary>
    Action<ISeason>? onAscend { get; set; }

    ICurrencyManager currencyManager { get; }

    IBusiness[] businesses { get; }

    /// <summary>One per slot; empty where the slot's sequence is exhausted.</summary>
    IGoal?[] goals { get; }

    ISeasonData seasonData { get; }

    SeasonSavedData seasonSavedData { get; }

    void LoadSeason(IContent content, ITimerService timerService);

    void UnloadSeason();

    void ClaimGoal(IGoal goal);

    bool CanAscend();

    void BeginAscend();

    IBusiness GetBusiness(string id);

    bool HasBusiness(string id);

    IGoal GetGoal(string id);

    void FireCreateGoal(IGoal? goal, int slotIndex);

    void FireClaimGoal(IGoal goal);

    void FireAscend();
}

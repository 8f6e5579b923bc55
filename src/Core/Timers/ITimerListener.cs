namespace Tessaro.Services.Time;

/// <summary>Is told how a subscribed duration passes.</summary>
public interface ITimerListener
{
    /// <param name="progression">The share that has passed; negative while the start lies in the future.</param>
    void UpdateProgression(float progression);

    /// <param name="count">How many whole periods have passed; 1 for a single one.</param>
    void OnTimerEnded(int count);

    void OnUnsubscribe();
}

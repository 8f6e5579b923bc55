namespace Vantor;

/// <summary>Hears how a duration passes to which it subscribed at the game's <see cref="ITimerService"/>.</summary>
public interface ITimerListener : Tessaro.Services.Time.ITimerListener;

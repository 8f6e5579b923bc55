namespace Vantor;

/// <summary>Is told how a duration passes, after subscribing to it at the game's <see cref="ITimerService"/>.</summary>
public interface ITimerListener : Tessaro.Services.Time.ITimerListener;

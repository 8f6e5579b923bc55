namespace Vantor;

/// <summary>A reward that only the game server can work out. A purchase of it waits for the server's answer.</summary>
public interface IBackendReward : IReward;

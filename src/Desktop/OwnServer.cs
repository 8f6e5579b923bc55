using Vantor.Server;

namespace Vantor.Desktop;

/// <summary>The online services that the program brings along, on this machine only and with the player's data in his own folder.</summary>
internal sealed class OwnServer(string dataFolder) : IDisposable
{
    private readonly OnlineServices services = OnlineServices.Start(new ServerSettings { Players = Path.Combine(dataFolder, "players.db") });

    /// <summary>Ends in "/".</summary>
    public string Address => services.Address;

    public void Dispose() => services.DisposeAsync().AsTask().Wait();
}

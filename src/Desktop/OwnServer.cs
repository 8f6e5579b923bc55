using Vantor.Server;

namespace Vantor.Desktop;

/// <summary>The online services that the program brings along, on this machine only and with the player's data in his own folder.</summary>
internal sealed class OwnServer(string dataFolder) : IDisposable
{
    private readonly OnlineServices services = OnlineServices.Start(new ServerSettings { Players = Path.Combine(dataFolder, "players.db") });

    public BackendManager Connect() => new BackendConfiguration().Connect(new EnvironmentConfiguration(services.Address, BackendSecrets.Read()));

    public void Dispose() => services.DisposeAsync().AsTask().Wait();
}

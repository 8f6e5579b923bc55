using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;
using Vantor.Desktop;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>The program's views come from a real server over a real line.</summary>
public sealed class ServerAssetsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("fetched-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task What_a_server_delivered_stays_when_it_is_gone()
    {
        string address;
        await using (var services = OnlineServices.Start(new ServerSettings()))
        {
            address = services.Address;
            Assert.Equal([], Show(address));
        }

        Assert.Contains("doesn't tell its newest assets", Assert.Single(Show(address)));
    }

    /// <returns>What the game said meanwhile.</returns>
    private List<string> Show(string server)
    {
        using var stage = new Stage();
        stage.Set(new DataFolders(folder) { Package = folder }); // which has no views of its own
        var (log, isReady) = (new List<string>(), false);
        stage.Logged += entry => log.Add(entry.Text);

        var client = new BackendConfiguration().Connect(new EnvironmentConfiguration(server, BackendSecrets.Read()));
        DeliveredAssets.Fetch(stage, client, () => isReady = true);
        for (var end = DateTime.UtcNow.AddMinutes(1); !isReady && DateTime.UtcNow < end; Thread.Sleep(1))
            stage.Step(1 / 60.0);

        Assert.True(isReady, string.Join(Environment.NewLine, log));
        stage.Get<AssetLibrary>().Find<ObjectTemplate>("DumpsterDiving")!.Make(stage.Get<Screen>().Canvas);
        return log;
    }
}

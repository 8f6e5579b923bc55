using System.Threading;
using System.Threading.Tasks;
using Tessaro.Core;
using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>
/// Carries a game's calls to a server in the same process, byte for byte as a network would. The reply is there at the
/// start of the next frame, and both sides read the run's clock, so that a stepped run repeats.
/// </summary>
public sealed class InProcessTransport(GameServer server, BackendSecrets secrets) : HttpTransport
{
    /// <summary>Where the game finds a server that needs no address.</summary>
    public const string Address = "http://in-process/";

    private readonly GameCalls calls = new(server, secrets.DecipherAppSecret());

    /// <summary>The server's clock. By default it is the device's, as with the game's own server.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DeviceTime.UtcNow;

    /// <summary>Makes a game's client to this server, and this the way on which its stage reaches anything.</summary>
    public static BackendManager Connect(Stage stage, GameServer server)
    {
        server.Features.Players.SteadyTime = () => stage.Clock.SteadyUtcNow - DateTime.UnixEpoch;
        var secrets = BackendSecrets.Read();
        stage.Set<HttpTransport>(new InProcessTransport(server, secrets));
        return new BackendConfiguration().Connect(new EnvironmentConfiguration(Address, secrets));
    }

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop) =>
        System.Threading.Tasks.Task.FromResult(
            request.Url.StartsWith(Address + "probe/", StringComparison.Ordinal)
                ? new HttpReply(200, [])
                : calls.Answer(request.Url[Address.Length..], request.Upload?.Bytes ?? [], Clock())
        );
}

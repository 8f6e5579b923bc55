using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Vantor.Server;

/// <summary>All online services of the game at one address. The program has its own; others can run alone.</summary>
public sealed class OnlineServices : IAsyncDisposable
{
    private readonly WebApplication application;

    private OnlineServices(WebApplication application) => this.application = application;

    /// <summary>Ends in "/".</summary>
    public string Address => application.Urls.First().TrimEnd('/') + "/";

    public static OnlineServices Start(ServerSettings settings)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.UseUrls(settings.Url);
        builder.WebHost.ConfigureKestrel(server => server.Limits.MaxRequestBodySize = settings.LargestCall);

        var application = builder.Build();
        application.MapAssets(settings.Content);
        application.MapGameCalls(new GameServer(settings.Content, new Random()), settings.Secrets.DecipherAppSecret());
        application.Start();
        return new(application);
    }

    public Task WaitForEnd() => application.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        await application.StopAsync();
        await application.DisposeAsync();
    }
}

using System.Net;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Routing;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Vantor.Server;

/// <summary>All online services of the game at one address. The program has its own; others can run alone.</summary>
public sealed class OnlineServices : IAsyncDisposable
{
    /// <summary>A usual call is much smaller, so some thousand of them may arrive at once.</summary>
    private const int LargestCallsAtOnce = 4;

    private readonly WebApplication application;

    private OnlineServices(WebApplication application, Database database, GameServer game)
    {
        this.application = application;
        Database = database;
        Game = game;
    }

    public ServiceAddresses Addresses => new(application.Urls.First());

    public string Address => Addresses.Server;

    /// <summary>What the start did about damaged or missing files.</summary>
    public SaveRecovery Recovery { get; private init; }

    internal Database Database { get; }

    internal GameServer Game { get; }

    /// <param name="clock">where a run has a time of its own; null for the machine's</param>
    /// <param name="dice">for a run that must repeat itself; null for crates that can't be predicted</param>
    /// <exception cref="Exception">A setting is wrong, or another program has the port or the players.</exception>
    public static OnlineServices Start(ServerSettings settings, Func<DateTime>? clock = null, Random? dice = null)
    {
        if (!File.Exists(ContentFileKind.Global.PathIn(settings.Content, "")))
            throw new FileNotFoundException($"{settings.Content} holds no built content.");

        var builder = WebApplication.CreateSlimBuilder(
            new WebApplicationOptions
            {
                // By default it would watch every folder below the working folder for changed settings.
                ContentRootPath = AppContext.BaseDirectory,
                Args = ["--hostBuilder:reloadConfigOnChange=false"],
            }
        );
        builder.Services.AddSingleton<IHostLifetime, NoSignals>();
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(2)); // Windows waits for five
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None); // a failed start is the caller's to report
        builder.Logging.AddFilter("Microsoft.AspNetCore.Server.Kestrel", LogLevel.Error); // it warns of each line that breaks off
        builder.WebHost.UseUrls(settings.Url);
        var visitors = new Visitors();
        builder.WebHost.ConfigureKestrel(server =>
        {
            server.Limits.MaxRequestBodySize = settings.LargestCall;
            server.Limits.MaxConcurrentConnections = 4000; // each takes a file, a download two, and many systems allow 10,000
            if (settings.Proxy is null) // else all come from there
                server.ConfigureEndpointDefaults(endpoint => endpoint.Use(visitors.Serve));
        });

        var secrets = BackendSecrets.Read(settings.Secrets);
        var isShared = settings.Owner is null;
        var database = new Database(settings.Players, hasOnePlayer: !isShared, isShared ? settings.CopyInterval : null);
        try
        {
            if (database.Recovery is SaveRecovery.BackToCopy)
                Session.EndAll(database);
            var isFoundAgain = settings.Owner is { } owner && OwnerSearch.FindAgain(database, owner);
            var application = builder.Build();
            application.Use(RefuseQuietly);
            if (settings.Proxy is { } proxy)
                application.UseForwardedHeaders(
                    new() { ForwardedHeaders = ForwardedHeaders.XForwardedFor, KnownProxies = { IPAddress.Parse(proxy) } }
                );
            application.MapGet("/probe/{number}", () => Results.NoContent());
            application.MapFiles(settings.Content);
            application.MapPost(
                "/api/events/logBatchEvent", // the game's reports, which nobody reads
                () => Results.Json(new { authentication = true, success = true })
            );
            var uploads = new Uploads(most: LargestCallsAtOnce * settings.LargestCall);
            var game = new GameServer(settings, dice ?? new Random(), database);
            game.Features.RaiseMappingRoutes(application);
            clock ??= static () => DateTime.UtcNow;
            application.MapGameCalls(game, secrets.DecipherAppSecret(), uploads, visitors, clock);
            application.Start();
            return new(application, database, game)
            {
                Recovery = isFoundAgain && database.Recovery is SaveRecovery.None ? SaveRecovery.FoundAgain : database.Recovery,
            };
        }
        catch
        {
            database.Dispose(); // or nobody else could have the players until the program ends
            throw;
        }
    }

    /// <summary>Everything that can be asked for over HTTP.</summary>
    internal IEnumerable<RouteEndpoint> ListRoutes() =>
        ((IEndpointRouteBuilder)application).DataSources.SelectMany(source => source.Endpoints).OfType<RouteEndpoint>();

    /// <summary>Answers what has been asked, then ends.</summary>
    public async ValueTask DisposeAsync()
    {
        await application.StopAsync();
        await application.DisposeAsync();
        Database.Dispose();
    }

    /// <summary>What arrives too long or in pieces is the sender's fault, and nothing to report.</summary>
    private static async Task RefuseQuietly(HttpContext call, RequestDelegate answer)
    {
        try
        {
            await answer(call);
        }
        catch (BadHttpRequestException fault)
        {
            call.Response.StatusCode = fault.StatusCode;
        }
        catch (Exception fault) when (fault is ConnectionResetException or OperationCanceledException)
        {
            call.Abort(); // the line has broken off, and the game sends again
        }
    }
}

/// <summary>
/// By default a web server ends when its process is asked to. The game's own has to outlive the window, which saves then,
/// and would also keep the request from a program that doesn't listen for it.
/// </summary>
internal sealed class NoSignals : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken stop) => Task.CompletedTask;

    public Task StopAsync(CancellationToken stop) => Task.CompletedTask;
}

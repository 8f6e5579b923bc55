using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Tessaro.Engine.Tests;

/// <summary>A small web server on a free port of this machine, which answers as the test says.</summary>
internal sealed class LoopbackServer : IDisposable
{
    private readonly WebApplication server;

    public LoopbackServer(RequestDelegate answer)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        server = builder.Build();
        server.Run(answer);
        server.StartAsync().Wait();
        Address = server.Urls.Single() + "/";
    }

    public string Address { get; }

    public void Dispose() => server.DisposeAsync().AsTask().Wait();
}

using System.Threading;
using System.Threading.Tasks;
using Microsoft.Extensions.Hosting;

namespace Vantor.Server;

/// <summary>
/// By default a web server ends when its process is asked to. The game's own has to outlive the window, which saves then,
/// and would also keep the request from a program that doesn't listen for it.
/// </summary>
internal sealed class NoSignals : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken stop) => Task.CompletedTask;

    public Task StopAsync(CancellationToken stop) => Task.CompletedTask;
}

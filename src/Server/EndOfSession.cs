using System.Runtime.InteropServices;
using System.Threading;
using Microsoft.Win32;

namespace Vantor.Server;

/// <summary>
/// Lets the program end in order when the system wants it to end, as at a shutdown, or somebody closes its console. Make this before
/// what has to be saved, so that it is disposed after it. A program that has nothing left to do then needn't dispose it.
/// </summary>
public sealed class EndOfSession : IDisposable
{
    private readonly Action end;
    private readonly ManualResetEventSlim saved = new();

    /// <param name="end">only begins the end, and may be called again: some send two signals within milliseconds</param>
    public EndOfSession(Action end)
    {
        this.end = end;
        PosixSignal[] ends = [PosixSignal.SIGINT, PosixSignal.SIGQUIT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        foreach (var signal in ends)
            GC.SuppressFinalize(PosixSignalRegistration.Create(signal, OnSignal)); // holds as long as the program runs
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded += (_, _) => End();
    }

    public void Dispose() => saved.Set();

    private void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = !saved.IsSet;
        if (signal.Cancel)
            End();
    }

    private void End()
    {
        end();
        saved.Wait(); // Windows may kill the program as soon as it has its answer
    }
}

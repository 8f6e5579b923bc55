using System.Runtime.InteropServices;
using System.Threading;
using Microsoft.Win32;

namespace Vantor.Server;

/// <summary>
/// Lets the program end in order when the system wants it to end, as at a shutdown, or somebody closes its console. Make this before
/// what has to be saved, so that it is disposed after it.
/// </summary>
public sealed class EndOfSession : IDisposable
{
    private readonly Action end;
    private readonly PosixSignalRegistration[] signals;
    private readonly ManualResetEventSlim saved = new();

    /// <param name="end">only begins the end, and may be called again: some send two signals within milliseconds</param>
    public EndOfSession(Action end)
    {
        this.end = end;
        PosixSignal[] ends = [PosixSignal.SIGINT, PosixSignal.SIGQUIT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
        signals = Array.ConvertAll(ends, signal => PosixSignalRegistration.Create(signal, OnSignal));
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded += OnSessionEnded;
    }

    public void Dispose()
    {
        saved.Set();
        if (OperatingSystem.IsWindows())
            SystemEvents.SessionEnded -= OnSessionEnded;
        Array.ForEach(signals, signal => signal.Dispose());
    }

    private void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = true;
        End();
    }

    private void OnSessionEnded(object sender, SessionEndedEventArgs what) => End();

    private void End()
    {
        end();
        saved.Wait(); // Windows may kill the program as soon as it has its answer
    }
}

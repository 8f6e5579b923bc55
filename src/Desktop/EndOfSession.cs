using System.Runtime.InteropServices;
using System.Threading;
using Microsoft.Win32;
using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>
/// Closes the window when the system wants the program to end, as at a shutdown or a logout. Make this before what has to be
/// saved, so that it is disposed after it.
/// </summary>
internal sealed class EndOfSession : IDisposable
{
    private readonly Window window;
    private readonly PosixSignalRegistration[] signals;
    private readonly ManualResetEventSlim saved = new();

    public EndOfSession(Window window)
    {
        this.window = window;
        PosixSignal[] ends = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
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
        Close();
    }

    private void OnSessionEnded(object sender, SessionEndedEventArgs what) => Close();

    private void Close()
    {
        window.Close();
        saved.Wait(); // Windows may kill the program as soon as it has its answer
    }
}

using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Vantor.Play;

/// <summary>The game's services as a program of their own, which can be killed and comes back at the same address.</summary>
internal sealed class ServerProcess(string playersFile) : IDisposable
{
    /// <summary>Short, so that many kills meet a copy that is half done.</summary>
    private const string CopyInterval = "00:00:00.2";

    private readonly int port = FindFreePort();
    private Process? process;

    public string Address => $"http://127.0.0.1:{port}/";

    public void Start()
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Vantor.Server.dll");
        string[] arguments = [program, "--url", Address, "--players", playersFile, "--copyInterval", CopyInterval];
        process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        if (process.StandardOutput.ReadLine() is null)
            throw new PlayFailedException("The server doesn't start.");
    }

    /// <summary>Kills the process without letting it finish anything.</summary>
    public void Kill()
    {
        process!.Kill();
        process.WaitForExit();
        process.Dispose();
        process = null;
    }

    public void Dispose()
    {
        if (process is not null)
            Kill();
    }

    /// <summary>Below those that systems give to outgoing connections: one of them could take the port while the server is dead.</summary>
    private static int FindFreePort()
    {
        while (true)
        {
            var port = Random.Shared.Next(20_000, 32_000);
            try
            {
                using var probe = new TcpListener(IPAddress.Loopback, port);
                probe.Start();
                return port;
            }
            catch (SocketException)
            {
                // the port is taken: try another
            }
        }
    }
}

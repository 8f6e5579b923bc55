using System.Diagnostics;
using System.Threading.Tasks;

namespace Vantor.Server.Tests;

public sealed class EndTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("players-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("HUP")]
    [InlineData("INT")]
    [InlineData("TERM")]
    public async Task However_the_server_is_asked_to_end_and_asked_again_it_saves_first(string signal)
    {
        if (OperatingSystem.IsWindows())
            return; // which has no signals that a test could send

        string[] arguments =
        [
            Path.Combine(AppContext.BaseDirectory, "Vantor.Server.dll"),
            "--url",
            "http://127.0.0.1:0",
            "--players",
            Path.Combine(folder, "players.db"),
        ];
        using var server = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        await server.StandardOutput.ReadLineAsync();
        Process.Start("sh", ["-c", $"kill -{signal} {server.Id}"]).WaitForExit(); // ignored if whoever runs the tests ignores it
        while (!server.HasExited)
            Process.Start("sh", ["-c", $"kill -TERM {server.Id}"]).WaitForExit();

        await server.WaitForExitAsync();
        Assert.Equal(0, server.ExitCode);
        Assert.Equal(["players.db", "players.db.copy"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
    }
}

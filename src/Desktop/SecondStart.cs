using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using System.Threading;
using Tessaro.Engine;
using Background = System.Threading.Tasks.Task;

namespace Vantor.Desktop;

/// <summary>
/// A player who starts the game while it is open wants to see its window. The second program asks the first one for that, and
/// ends. The first one answers only programs of the same user, and reads nothing that they send.
/// </summary>
public sealed class SecondStart : IDisposable
{
    /// <summary>In milliseconds.</summary>
    private const int LongestWait = 3000;

    private readonly CancellationTokenSource end = new();

    /// <param name="folder">the player's; it tells one game from another</param>
    /// <param name="showWindow">ends when the window is in front</param>
    public SecondStart(string folder, Func<Background> showWindow) => _ = Answer(NameOf(folder), showWindow);

    /// <summary>Opens the player's folder, or shows the window of the program that plays the game there.</summary>
    /// <returns>Null if that window is in front.</returns>
    /// <exception cref="IOException">No game can be kept there, or the other window doesn't answer; the message is for the player.</exception>
    public static PlayerFolder? OpenFolder(string path)
    {
        for (var isLastTry = false; ; isLastTry = true)
        {
            if (PlayerFolder.IsInUse(path) && ShowFirst(path))
                return null;

            try
            {
                return new PlayerFolder(path);
            }
            catch (PlayerFolder.AlreadyOpen) when (!isLastTry)
            {
                // Another start was a moment quicker. Or the player has just closed that game, and it still saves.
            }
        }
    }

    /// <summary>Asks the program that plays the game in this folder to show its window.</summary>
    /// <returns>False if it doesn't answer, because it hangs or has just ended.</returns>
    public static bool ShowFirst(string folder)
    {
        try
        {
            using var line = new NamedPipeClientStream(
                ".",
                NameOf(folder),
                PipeDirection.InOut,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly
            );
            line.Connect(LongestWait);
            var answer = line.ReadAsync(new byte[1]).AsTask();
            return answer.Wait(LongestWait) && answer.Result == 1;
        }
        catch (Exception problem)
            when (problem is TimeoutException or IOException or UnauthorizedAccessException or AggregateException)
        {
            return false;
        }
    }

    public void Dispose()
    {
        end.Cancel();
        end.Dispose();
    }

    /// <summary>The same name, however the path of the folder is written.</summary>
    private static string NameOf(string folder)
    {
        var path = RealPath(new DirectoryInfo(Path.TrimEndingDirectorySeparator(folder)));
        return "Alley-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(path)), 0, 8);
    }

    /// <summary>The path without links, such as one that a player has made to another disk.</summary>
    private static string RealPath(DirectoryInfo folder) =>
        folder.LinkTarget is not null ? RealPath((DirectoryInfo)folder.ResolveLinkTarget(returnFinalTarget: true)!)
        : folder.Parent is { } parent ? Path.Combine(RealPath(parent), folder.Name)
        : folder.FullName;

    private async Background Answer(string name, Func<Background> showWindow)
    {
        var ending = end.Token;
        try
        {
            await using var line = new NamedPipeServerStream(
                name,
                PipeDirection.InOut,
                maxNumberOfServerInstances: 1,
                PipeTransmissionMode.Byte,
                PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly
            );
            while (true)
            {
                await line.WaitForConnectionAsync(ending);
                await showWindow().WaitAsync(ending);
                await Confirm(line);
                line.Disconnect();
            }
        }
        catch (OperationCanceledException)
        {
            // The game ends.
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Another start of the game will not find this window: {problem.Message}");
        }
    }

    private static async Background Confirm(NamedPipeServerStream line)
    {
        try
        {
            line.WriteByte(1);
            await line.ReadAsync(new byte[1]).AsTask().WaitAsync(TimeSpan.FromMilliseconds(LongestWait)); // until it hangs up
        }
        catch (Exception problem) when (problem is IOException or TimeoutException)
        {
            // The other program has given up waiting, or stays on the line.
        }
    }
}

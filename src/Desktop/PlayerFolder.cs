using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>Where the player's game is kept. It belongs to one running program, since two would undo each other's work.</summary>
public sealed class PlayerFolder : IDisposable
{
    private const long LeastBytesFree = 2 << 20;

    private readonly FileStream claim;

    /// <exception cref="IOException">No game can be kept there; the message is for the player.</exception>
    public PlayerFolder(string path)
    {
        try
        {
            Folders = new DataFolders(path);
            claim = Claim(Path.Combine(Folders.Persistent, "running"));
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"Alley can't keep your game in {path}. {problem.Message}", problem);
        }

        if (new DriveInfo(Folders.Persistent).AvailableFreeSpace >= LeastBytesFree)
            return;

        Dispose();
        throw new IOException($"Alley can't keep your game in {path}. The disk is full.");
    }

    public DataFolders Folders { get; }

    public void Dispose() => claim.Dispose();

    private static FileStream Claim(string file)
    {
        var isThere = File.Exists(file);
        try
        {
            return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException problem) when (isThere)
        {
            throw new IOException("It is being played already, in another window.", problem);
        }
    }
}

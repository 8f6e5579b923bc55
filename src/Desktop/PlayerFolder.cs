using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>Where the player's game is kept. It belongs to one running program, since two would undo each other's work.</summary>
public sealed class PlayerFolder : IDisposable
{
    private const long LeastBytesFree = 2 << 20;
    private const string DiskFull = "The disk is full.";

    private readonly FileStream claim;

    /// <exception cref="IOException">No game can be kept there; the message is for the player.</exception>
    public PlayerFolder(string path)
    {
        try
        {
            Folders = new DataFolders(path);
            claim = Claim(Folders.Persistent);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"Alley can't keep your game in {path}. {problem.Message}", problem);
        }

        if (!IsFull(Folders.Persistent))
            return;

        Dispose();
        throw new IOException($"Alley can't keep your game in {path}. {DiskFull}");
    }

    public DataFolders Folders { get; }

    public void Dispose() => claim.Dispose();

    /// <summary>Makes a new file first: otherwise a read-only folder would look like one that another window uses.</summary>
    private static FileStream Claim(string folder)
    {
        try
        {
            File.Create(Path.Combine(folder, Path.GetRandomFileName()), 0, FileOptions.DeleteOnClose).Dispose();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw new IOException(IsFull(folder) ? DiskFull : "The folder can't be written to.", problem);
        }

        foreach (var database in Directory.GetFiles(folder, "players.db*")) // from a backup, it may be read-only
            File.Open(database, FileMode.Open, FileAccess.Write, FileShare.ReadWrite).Dispose();

        try
        {
            return new FileStream(Path.Combine(folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException problem)
        {
            throw new IOException("It is being played already, in another window.", problem);
        }
    }

    private static bool IsFull(string folder)
    {
        try
        {
            return new DriveInfo(folder).AvailableFreeSpace < LeastBytesFree;
        }
        catch (ArgumentException)
        {
            return false; // a network share under Windows, where only drives with a letter tell their space
        }
    }
}

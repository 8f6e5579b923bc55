using Tessaro.Engine;

namespace Vantor.Desktop;

/// <summary>Where the player's game is kept. It belongs to one running program, since two would undo each other's work.</summary>
public sealed class PlayerFolder : IDisposable
{
    private const long LeastBytesFree = 2 << 20;
    private const string DiskFull = "The disk is full.";

    private readonly List<FileStream> claims = [];

    /// <exception cref="IOException">No game can be kept there; the message is for the player.</exception>
    public PlayerFolder(string path)
    {
        try
        {
            Folders = new DataFolders(path);
            RequireWritable(Folders.Persistent);
            Claim(Folders.Persistent);
            foreach (var database in Directory.GetFiles(Folders.Persistent, "players.db*"))
                RequireWritableDatabase(database);
        }
        catch (Exception problem) when (problem is IOException and not AlreadyOpen or UnauthorizedAccessException)
        {
            Dispose();
            throw new IOException($"Alley can't keep your game in {path}. {problem.Message}", problem);
        }

        if (!IsFull(Folders.Persistent))
            return;

        Dispose();
        throw new IOException(FullMessage);
    }

    public DataFolders Folders { get; }

    private string FullMessage => $"Alley can't keep your game in {Folders.Persistent}. {DiskFull}";

    /// <summary>What the player is told when the game had to end. A full disk makes it fail in many ways.</summary>
    public string Explain(Exception problem) => IsFull(Folders.Persistent) ? FullMessage : problem.Message;

    /// <summary>Whether another program plays the game that is kept there.</summary>
    public static bool IsInUse(string path) => Array.TrueForAll(ClaimsIn(path), claim => File.Exists(claim) && IsHeld(claim));

    public void Dispose() => claims.ForEach(claim => claim.Dispose());

    private static void RequireWritable(string folder)
    {
        try
        {
            File.Create(Path.Combine(folder, Path.GetRandomFileName()), 0, FileOptions.DeleteOnClose).Dispose();
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            throw new IOException(IsFull(folder) ? DiskFull : "The folder can't be written to.", problem);
        }
    }

    /// <summary>A game holds two files. A backup or a virus scanner may hold one of them, but hardly both.</summary>
    private static string[] ClaimsIn(string folder) => [Path.Combine(folder, "running"), Path.Combine(folder, "running.too")];

    private void Claim(string folder)
    {
        try
        {
            foreach (var claim in ClaimsIn(folder))
                claims.Add(SafeFile.WhenFree(claim, () => Hold(claim)));
        }
        catch (IOException problem) when (claims.Count == 0 && IsInUse(folder))
        {
            throw new AlreadyOpen(problem);
        }
    }

    private static FileStream Hold(string file) =>
        new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, bufferSize: 0);

    private static bool IsHeld(string file)
    {
        try
        {
            Hold(file).Dispose();
            return false;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            return problem is IOException;
        }
    }

    /// <summary>From a backup, it may be read-only.</summary>
    private static void RequireWritableDatabase(string file)
    {
        try
        {
            SafeFile.WhenFree(file, () => File.Open(file, FileMode.Open, FileAccess.Write, FileShare.ReadWrite)).Dispose();
        }
        catch (IOException) when (Path.GetFileName(file).StartsWith("players.db.", StringComparison.Ordinal))
        {
            // Another program holds a copy. The game can do without it.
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

    public sealed class AlreadyOpen(Exception problem)
        : IOException("Alley is open already, in another window that doesn't answer. End it, then start again.", problem);
}

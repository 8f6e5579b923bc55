using System.Diagnostics;
using System.Threading;

namespace Tessaro.Engine;

/// <summary>
/// Files that are either the old ones or the new ones, whenever the power goes. Backups and virus scanners hold a file for a
/// moment, and Windows lets nobody else have it meanwhile, so these calls wait for it.
/// </summary>
public static class SafeFile
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(2);

    /// <exception cref="IOException">The file can't be read; if another program holds it, the message is for the player.</exception>
    public static byte[] Read(string path) => WhenFree(path, () => File.ReadAllBytes(path));

    /// <param name="waits">False for a caller that tries again later anyway, and may not keep the player waiting.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool waits = true)
    {
        var wait = waits ? LongestWait : TimeSpan.Zero;
        var fresh = path + ".new";
        var file = WhenFree(fresh, () => File.Create(fresh), wait); // not in the try: what another program writes isn't deleted
        try
        {
            using (file)
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }

            WhenFree(path, () => Move(fresh, path), wait);
        }
        catch
        {
            File.Delete(fresh); // an incomplete file is of no use, and takes up room on a full disk
            throw;
        }
    }

    /// <summary>A missing file is fine.</summary>
    public static void Delete(string path)
    {
        WhenFree(path, Remove);

        string Remove()
        {
            File.Delete(path);
            return path;
        }
    }

    /// <summary>Moves a damaged file out of the way, beside its place, and says where it is now.</summary>
    public static string PutAside(string path)
    {
        var aside = $"{path}.damaged";
        for (var number = 2; File.Exists(aside); number++)
            aside = $"{path}.damaged{number}";

        return WhenFree(path, () => Move(path, aside));
    }

    /// <summary>Does it again until no other program holds the file, for two seconds at most.</summary>
    /// <exception cref="IOException">It is still held; the message is for the player.</exception>
    public static T WhenFree<T>(string path, Func<T> use) => WhenFree(path, use, LongestWait);

    private static T WhenFree<T>(string path, Func<T> use, TimeSpan longestWait)
    {
        const int Pause = 20;
        for (var waited = Stopwatch.StartNew(); ; Thread.Sleep(Pause))
        {
            try
            {
                return use();
            }
            catch (Exception problem) when (IsHeld(problem))
            {
                if (waited.Elapsed < longestWait)
                    continue;
                if (problem is UnauthorizedAccessException)
                    throw;

                throw new IOException(
                    $"Another program is using {path}, maybe a backup or a virus scanner. Try again when it has finished.",
                    problem
                );
            }
        }
    }

    private static bool IsHeld(Exception problem)
    {
        const int OnWindows = unchecked((int)0x80070020);
        const int OnLinux = 11;
        const int OnMac = 35;
        return problem is IOException { HResult: OnWindows or OnLinux or OnMac }
            || (problem is UnauthorizedAccessException && OperatingSystem.IsWindows()); // the answer when a held file is replaced
    }

    private static string Move(string from, string to)
    {
        File.Move(from, to, overwrite: true);
        return to;
    }
}

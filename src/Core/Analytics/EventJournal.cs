using System.Globalization;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Tessaro.Services.Trackwell;

/// <summary>
/// Notes each event on the disk as soon as it has happened, so that none stays in memory only. The journal is a small file beside
/// the cache, and the cache's next save replaces it. All writing is done in the background: a disk may take its time.
/// </summary>
/// <param name="create">for a test with a disk of its own</param>
internal sealed class EventJournal(string cachePath, Func<string, Stream>? create = null) : IDisposable
{
    private const string Ending = ".journal";

    /// <summary>The usual match follows rules of DOS for dots and stars, which Wine knows in part.</summary>
    private static readonly EnumerationOptions PlainMatch = new() { MatchType = MatchType.Simple };

    private Task written = Task.CompletedTask;
    private long current;
    private bool isOpen;

    /// <summary>Only for the background, which writes one event after the other.</summary>
    private Stream? file;
    private long brokenFile;

    /// <summary>Journals below this number were left behind by an earlier run.</summary>
    public long First { get; } = DateTime.UtcNow.Ticks; // real time even in a stepped run, so that no two files get the same name

    /// <summary>Done when all events so far are noted.</summary>
    public Task Written => written;

    /// <param name="eventData">a table that no longer changes</param>
    public void Append(Dictionary<string, object> eventData)
    {
        if (!isOpen)
            (isOpen, current) = (true, Math.Max(current + 1, DateTime.UtcNow.Ticks));

        var number = current;
        Then(() => Write(eventData, number));
    }

    /// <summary>Ends this journal because a save begins. Later events go into a new one.</summary>
    /// <returns>The number of the newest journal that the save replaces.</returns>
    public long Turn()
    {
        isOpen = false;
        Then(Close);
        return Math.Max(current, First);
    }

    public void Dispose()
    {
        Turn();
        written.Wait();
    }

    private void Then(Action write) =>
        written = written.ContinueWith(_ => write(), CancellationToken.None, TaskContinuationOptions.None, TaskScheduler.Default);

    private void Write(Dictionary<string, object> eventData, long number)
    {
        if (number == brokenFile)
            return; // it may end in half an event, after which no other could be read

        try
        {
            file ??= create?.Invoke(PathOf(number)) ?? Open(PathOf(number), FileMode.Create, FileAccess.Write);
            using var record = new BinaryWriter(file, System.Text.Encoding.UTF8, leaveOpen: true);
            var bytes = EventGraph.Write([eventData]);
            record.Write(bytes.Length);
            record.Write(bytes);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Events can't be noted beside {cachePath} and are only kept by the next save: {exception.Message}");
            brokenFile = number;
            Close();
        }
    }

    private void Close()
    {
        file?.Dispose();
        file = null;
    }

    /// <summary>The events of all journals below a number, oldest first.</summary>
    public static List<Dictionary<string, object>> Read(string cachePath, long below) =>
        [
            .. Find(cachePath)
                .Where(journal => journal.Number < below)
                .OrderBy(journal => journal.Number)
                .SelectMany(journal => Read(journal.Path)),
        ];

    public static void Delete(string cachePath, long upTo)
    {
        foreach (var (number, path) in Find(cachePath))
        {
            if (number <= upTo)
                File.Delete(path);
        }
    }

    private static IEnumerable<(long Number, string Path)> Find(string cachePath)
    {
        var name = Path.GetFileName(cachePath) + ".";
        foreach (var path in Directory.GetFiles(Path.GetDirectoryName(cachePath)!, name + "*" + Ending, PlainMatch))
        {
            var number = Path.GetFileName(path)[name.Length..^Ending.Length];
            if (long.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var found))
                yield return (found, path);
        }
    }

    /// <summary>The last record may be cut off: the process ended while it was written.</summary>
    private static List<Dictionary<string, object>> Read(string path)
    {
        var events = new List<Dictionary<string, object>>();
        try
        {
            using var reader = new BinaryReader(Open(path, FileMode.Open, FileAccess.Read));
            while (reader.BaseStream.Length - reader.BaseStream.Position > sizeof(int))
            {
                var length = reader.ReadInt32();
                if (length > reader.BaseStream.Length - reader.BaseStream.Position)
                    throw new EndOfStreamException($"It should have {length} bytes."); // before there is room for them all

                events.AddRange(EventGraph.Read(new MemoryStream(reader.ReadBytes(length))));
            }
        }
        catch (Exception exception)
        {
            Log.Warning($"{path} ends in a damaged event; {events.Count} before it are kept: {exception.Message}");
        }

        return events;
    }

    /// <summary>
    /// Others may open the file too: if the game runs twice, each reads the other's events instead of losing them.
    /// </summary>
    private static FileStream Open(string path, FileMode mode, FileAccess access) =>
        // Without a buffer: once a full disk has refused its contents, every later use would fail.
        new(path, mode, access, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);

    private string PathOf(long number) => $"{cachePath}.{number}{Ending}";
}

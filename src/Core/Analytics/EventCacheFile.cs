using System.Threading.Tasks;
using Tessaro.Engine;

namespace Tessaro.Services.Trackwell;

/// <summary>
/// Keeps events on the disk. One background job at a time reads or writes the file. The game gives it only tables that no longer
/// change, and asks whether it is done.
/// </summary>
internal sealed class EventCacheFile(string path)
{
    private Task job = Task.CompletedTask;
    private List<Dictionary<string, object>> loaded = [];

    public bool IsBusy => !job.IsCompleted;

    public void Wait() => job.Wait();

    /// <param name="journalsBelow">
    /// Journals with a lower number are from earlier runs. They hold the events that are missing in the file.
    /// </param>
    public void BeginLoad(long journalsBelow) => job = Task.Run(() => Load(journalsBelow));

    /// <summary>Replaces the whole file.</summary>
    /// <param name="journal">Its events so far are in this save.</param>
    public void BeginSave(List<Dictionary<string, object>> events, EventJournal journal)
    {
        var journalsUpTo = journal.Turn();
        var written = journal.Written;
        job = Task.Run(async () =>
        {
            await written; // or a late event would bring its deleted journal back
            Save(events, journalsUpTo);
        });
    }

    /// <summary>What the file held, once.</summary>
    public List<Dictionary<string, object>> TakeLoaded()
    {
        var taken = loaded;
        loaded = [];
        return taken;
    }

    private void Load(long journalsBelow)
    {
        var saved = ReadFile();
        var noted = EventJournal.Read(path, journalsBelow);
        if (noted.Count > 0) // the program may have ended between a save and the deletion of the journal
        {
            var known = saved.Select(QueryWriter.WriteData).ToHashSet();
            noted.RemoveAll(entry => known.Contains(QueryWriter.WriteData(entry)));
        }

        loaded = [.. saved, .. noted];
        if (loaded.RemoveAll(IsDamaged) is > 0 and var count)
            Log.Warning($"{count} of the events in {path} are damaged and left out.");
    }

    private static bool IsDamaged(Dictionary<string, object> eventData) =>
        eventData.GetValueOrDefault("event") is not string
        || eventData.GetValueOrDefault("user") is not Dictionary<string, object>;

    private List<Dictionary<string, object>> ReadFile()
    {
        if (!File.Exists(path))
            return [];

        try
        {
            return EventGraph.Read(new MemoryStream(SafeFile.Read(path)));
        }
        catch (Exception exception)
        {
            Log.Exception($"The events in {path} can't be read; the file is put aside and a new one begins", exception);
            PutAside();
            return [];
        }
    }

    private void PutAside()
    {
        try
        {
            SafeFile.PutAside(path);
        }
        catch (IOException exception)
        {
            Log.Exception($"{path} can't be put aside and will be replaced", exception);
        }
    }

    private void Save(List<Dictionary<string, object>> events, long journalsUpTo)
    {
        try
        {
            SafeFile.Write(path, EventGraph.Write(events));
            EventJournal.Delete(path, journalsUpTo);
        }
        catch (Exception exception)
        {
            Log.Exception($"The events can't be written to {path} and stay in memory until the next try", exception);
        }
    }
}

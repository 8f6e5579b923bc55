using System.Threading.Tasks;
using Tessaro.Engine;

namespace Tessaro.Services.Trackwell;

/// <summary>
/// Keeps events on the disk. One job at a time works in the background; the game only hands tables over that nobody
/// changes any more, and asks whether the job is done.
/// </summary>
internal sealed class EventCacheFile(string path)
{
    private Task job = Task.CompletedTask;
    private List<Dictionary<string, object>> loaded = [];

    public bool IsBusy => !job.IsCompleted;

    public void Wait() => job.Wait();

    public void BeginLoad() => job = Task.Run(Load);

    /// <summary>Replaces the whole file.</summary>
    public void BeginSave(List<Dictionary<string, object>> events) => job = Task.Run(() => Save(events));

    /// <summary>What the file held, once.</summary>
    public List<Dictionary<string, object>> TakeLoaded()
    {
        var taken = loaded;
        loaded = [];
        return taken;
    }

    private void Load()
    {
        if (!File.Exists(path)) return;

        try
        {
            using var stream = File.OpenRead(path);
            loaded = EventGraph.Read(stream);
        }
        catch (Exception exception)
        {
            Log.Exception($"The events in {path} can't be read; the file is put aside and a new one begins", exception);
            PutAside();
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

    private void Save(List<Dictionary<string, object>> events)
    {
        try
        {
            SafeFile.Write(path, EventGraph.Write(events));
        }
        catch (Exception exception)
        {
            Log.Exception($"The events can't be written to {path} and stay in memory until the next try", exception);
        }
    }
}

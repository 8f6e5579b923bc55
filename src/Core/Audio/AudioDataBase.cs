using Tessaro.Core;
using Tessaro.Engine;

namespace Tessaro.Services.AudioController;

public interface IAudioDataBase
{
    void Init();

    void Cleanup();

    /// <summary>Null, with a warning in the log, for an unknown id.</summary>
    IAudioGroup? Get(string audioClipId);
}

/// <summary>All sounds by their ids.</summary>
[Authored]
public class AudioDataBase : DataAsset, IAudioDataBase
{
    [Authored("group")]
    private List<AudioGroup> audioGroups = [];

    [Authored("random")]
    private List<RandomAudioGroup> randomAudioGroups = [];
    private Random random = Random.Shared;

    public AudioDataBase() { }

    public AudioDataBase(IEnumerable<AudioGroup> groups, params IEnumerable<RandomAudioGroup> randomGroups)
    {
        audioGroups = [.. groups];
        randomAudioGroups = [.. randomGroups];
    }

    /// <summary>Empty before <see cref="Init()"/> and after <see cref="Cleanup"/>.</summary>
    protected Dictionary<string, IAudioGroup> audioLookup { get; } = [];

    public virtual void Init() => Init(DeviceTime.UtcNow.Millisecond);

    /// <summary>A repeated id is an error.</summary>
    public virtual void Init(int seed)
    {
        random = new Random(seed);
        audioLookup.Clear();
        foreach (var group in audioGroups)
            audioLookup.Add(group.id, group);
        foreach (var group in randomAudioGroups)
        {
            group.Init(random);
            audioLookup.Add(group.id, group);
        }
    }

    public virtual void Cleanup() => audioLookup.Clear();

    /// <summary>Adds the other database's sounds. They replace sounds of the same id.</summary>
    public void Override(AudioDataBase? other)
    {
        if (other is null)
            return;

        foreach (var group in other.audioGroups)
            audioLookup[group.id] = group;
        foreach (var group in other.randomAudioGroups)
        {
            group.Init(random);
            audioLookup[group.id] = group;
        }
    }

    public virtual IAudioGroup? Get(string audioClipId)
    {
        if (audioLookup.TryGetValue(audioClipId, out var group))
            return group;

        Log.Warning($"AudioDataBase: The AudioDataBase does not contain audio of id: {audioClipId}");
        return null;
    }
}

using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Tasks;

namespace Tessaro.Engine;

/// <summary>
/// Small values by key that outlive the program. A change shows at once and is on the disk after
/// <see cref="Save"/> or the end of the run. A key holds one value: of another kind, it counts as absent.
/// </summary>
public sealed class Preferences : IDisposable
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    private readonly string path;
    private readonly Dictionary<string, object> values;
    private bool changed;

    /// <summary>Of the latest file: whether it was written.</summary>
    private Task<bool> written = Task.FromResult(true);

    /// <summary>Those of this stage, in its persistent folder.</summary>
    public Preferences()
        : this(Path.Combine(Stage.Current.Get<DataFolders>().Persistent, "preferences.json")) { }

    public Preferences(string path)
    {
        this.path = path;
        values = Load(path);
    }

    public int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public string GetString(string key, string fallback = "") => Get(key, fallback);

    public void SetInt(string key, int value) => Set(key, value);

    public void SetFloat(string key, float value) =>
        Set(
            key,
            float.IsFinite(value) ? value : throw new ArgumentException($"Preference \"{key}\" can't be {value}.", nameof(value))
        );

    public void SetString(string key, string? value) => Set(key, value ?? "");

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll()
    {
        changed |= values.Count > 0;
        values.Clear();
    }

    /// <summary>If another program holds the file, the next call catches up on it.</summary>
    public void Save() => Save(waits: false);

    /// <summary>The same on another thread: a slow disk takes longer than a frame.</summary>
    public void SaveInBackground()
    {
        if (written.IsCompleted && Changes() is { } file)
            written = Task.Run(() => Put(file, waits: false));
    }

    public void Dispose() => Save(waits: true);

    private void Save(bool waits)
    {
        if (Changes() is { } file)
            written = Task.FromResult(Put(file, waits));
    }

    /// <summary>The new file, or null if the latest holds all. Waits for that one, or it could replace the newer.</summary>
    private byte[]? Changes()
    {
        if (written.Result && !changed)
            return null;

        changed = false;
        return JsonSerializer.SerializeToUtf8Bytes(Write(), Readable);
    }

    private bool Put(byte[] file, bool waits)
    {
        try
        {
            SafeFile.Write(path, file, waits);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences can't be written to {path}: {exception.Message} They are kept until the program ends.");
            return false;
        }
    }

    private T Get<T>(string key, T fallback) => values.GetValueOrDefault(key) is T value ? value : fallback;

    private void Set(string key, object value)
    {
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;

        values[key] = value;
        changed = true;
    }

    private static Dictionary<string, object> Load(string path)
    {
        if (!File.Exists(path))
            return [];

        try
        {
            return Read(JsonNode.Parse(SafeFile.Read(path))!.AsObject());
        }
        catch (Exception exception) when (exception is not (IOException or UnauthorizedAccessException))
        {
            var aside = SafeFile.PutAside(path);
            Log.Error($"The preferences in {path} are damaged ({exception.Message}) and start anew. The old file is {aside}.");
            return [];
        }
    }

    private JsonObject Write()
    {
        JsonObject whole = new(),
            real = new(),
            text = new();
        foreach (var (key, value) in values.OrderBy(entry => entry.Key, StringComparer.Ordinal))
        {
            if (value is int number)
                whole[key] = number;
            else if (value is float fraction)
                real[key] = fraction;
            else
                text[key] = (string)value;
        }

        return new JsonObject
        {
            ["int"] = whole,
            ["float"] = real,
            ["string"] = text,
        };
    }

    private static Dictionary<string, object> Read(JsonObject file)
    {
        var values = new Dictionary<string, object>();
        foreach (var (key, value) in file["int"]!.AsObject())
            values[key] = value!.GetValue<int>();
        foreach (var (key, value) in file["float"]!.AsObject())
            values[key] = value!.GetValue<float>();
        foreach (var (key, value) in file["string"]!.AsObject())
            values[key] = value!.GetValue<string>();
        return values;
    }
}

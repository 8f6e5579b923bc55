using System.Text;
using System.Text.Json;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>Settings in a readable file, which is written at each change.</summary>
public abstract class AbstractProjectPrefs : IProjectPrefsImplementation
{
    /// <summary>The newest form of the file that is understood here.</summary>
    public const int VERSION = 1;

    private readonly Dictionary<string, AbstractProjectPrefEntry> lookup = [];
    private ProjectPrefsFile? file;
    private bool isDirty;

    public abstract string filePath { get; }

    private ProjectPrefsFile Data =>
        file ?? throw new InvalidOperationException($"{filePath} is of a newer version or can't be read, and stays as it is.");

    public void SetInt(string key, int value) => SetValue(key, value);

    public int GetInt(string key, int defaultValue) => GetValue(key, defaultValue);

    public void SetFloat(string key, float value) => SetValue(key, value);

    public float GetFloat(string key, float defaultValue) => GetValue(key, defaultValue);

    public void SetString(string key, string value) => SetValue(key, value);

    public string GetString(string key, string defaultValue) => GetValue(key, defaultValue);

    public void SetBool(string key, bool value) => SetValue(key, value);

    public bool GetBool(string key, bool defaultValue) => GetValue(key, defaultValue);

    public virtual bool HasKey(string key) => Data is not null && lookup.ContainsKey(key);

    public virtual void DeleteKey(string key)
    {
        if (!HasKey(key))
        {
            Debug.LogWarning($"Could not delete key {key} since it does not exist in {filePath}.");
            return;
        }

        Data.Remove(key);
        lookup.Remove(key);
        SaveChange();
    }

    public virtual void DeleteAll()
    {
        _ = Data;
        file = new ProjectPrefsFile();
        lookup.Clear();
        SaveChange();
    }

    public virtual void Load()
    {
        lookup.Clear();
        isDirty = false;
        file = File.Exists(filePath) ? TryRead() : new ProjectPrefsFile();
        foreach (var entry in file?.All ?? [])
        {
            if (!lookup.TryAdd(entry.GetKey(), entry))
                Debug.LogError($"{filePath} holds {entry.GetKey()} twice; the first one counts.");
        }
    }

    public virtual void Save()
    {
        if (!isDirty)
            return;

        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(filePath))!);
            SafeFile.Write(filePath, Encoding.UTF8.GetBytes(RecordJson.Write(Data)));
            isDirty = false;
        }
        catch (Exception exception)
        {
            Debug.LogError($"{filePath} can't be written; the next change tries again: {exception.Message}");
        }
    }

    /// <returns>Null for a file that must stay as it is.</returns>
    private ProjectPrefsFile? TryRead()
    {
        try
        {
            return Read();
        }
        catch (Exception exception)
        {
            Debug.LogError($"{filePath} can't be read: {exception.Message}");
            return null;
        }
    }

    private ProjectPrefsFile? Read()
    {
        try
        {
            var read = RecordJson.Read<ProjectPrefsFile>(File.ReadAllText(filePath))
                ?? throw new JsonException("It holds no settings.");
            if (read.version <= VERSION)
                return read;

            Debug.LogError($"{filePath} version {read.version} is higher than current supported version {VERSION}");
            return null;
        }
        catch (JsonException exception)
        {
            Debug.LogError(
                $"{filePath} is damaged ({exception.Message}) and starts anew. The old file is {SafeFile.PutAside(filePath)}."
            );
            return new ProjectPrefsFile();
        }
    }

    private void SetValue<T>(string key, T value)
    {
        if (!HasKey(key))
            lookup.Add(key, Data.Add(key, value!));
        else if (lookup[key].GetValue().Equals(value))
            return;
        else
            lookup[key].SetValue(value!);

        SaveChange();
    }

    private T GetValue<T>(string key, T defaultValue)
    {
        if (HasKey(key))
            return (T)lookup[key].GetValue();

        SetValue(key, defaultValue);
        return defaultValue;
    }

    private void SaveChange()
    {
        isDirty = true;
        Save();
    }
}

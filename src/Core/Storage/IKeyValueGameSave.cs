namespace Tessaro.Services.GameSave;

/// <summary>State as typed values by key, with a text of each. Reading an absent key stores its default.</summary>
public interface IKeyValueGameSave : IGameSave
{
    /// <summary>All keys with the text of their values, in ordinal order of the keys.</summary>
    IEnumerable<KeyValuePair<string, string>> GetIterator();

    IEnumerable<KeyValuePair<string, string>> GetIteratorSorted();

    void Clear();

    int GetInt(string key, int defaultValue);

    void SetInt(string key, int value);

    float GetFloat(string key, float defaultValue);

    void SetFloat(string key, float value);

    double GetDouble(string key, double defaultValue);

    void SetDouble(string key, double value);

    long GetLong(string key, long defaultValue);

    void SetLong(string key, long value);

    bool GetBool(string key, bool defaultValue);

    void SetBool(string key, bool value);

    string GetString(string key, string defaultValue);

    void SetString(string key, string value);

    void RemoveIntKey(string key);

    void RemoveFloatKey(string key);

    void RemoveDoubleKey(string key);

    void RemoveLongKey(string key);

    void RemoveBoolKey(string key);

    void RemoveStringKey(string key);
}

/// <summary>State that can be written to a stream and read back.</summary>
public interface IGameSave
{
    bool isDirty { get; }

    void SetDirty();

    void Save(Stream stream);

    /// <summary>A text for people. The program never reads it.</summary>
    void SaveAsPlainText(Stream stream);

    void Load(Stream stream);
}

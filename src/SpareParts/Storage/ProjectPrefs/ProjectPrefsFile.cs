using System.Text.Json.Serialization;

namespace Tessaro.Core;

/// <summary>The form in which settings are stored.</summary>
public sealed class ProjectPrefsFile : ISerializationHooks
{
    public int version = AbstractProjectPrefs.VERSION;
    public List<ProjectPrefIntEntry> intData = [];
    public List<ProjectPrefFloatEntry> floatData = [];
    public List<ProjectPrefBoolEntry> boolData = [];
    public List<ProjectPrefStringEntry> stringData = [];

    internal IEnumerable<AbstractProjectPrefEntry> All => [.. intData, .. floatData, .. boolData, .. stringData];

    /// <summary>A file that was edited by hand may hold null anywhere; that counts as absent.</summary>
    public void OnAfterDeserialize()
    {
        intData = Complete(intData);
        floatData = Complete(floatData);
        boolData = Complete(boolData);
        stringData = Complete(stringData);

        static List<T> Complete<T>(List<T>? entries)
            where T : AbstractProjectPrefEntry =>
            entries?.FindAll(entry => entry?.GetKey() is not null && entry.GetValue() is not null) ?? [];
    }

    internal AbstractProjectPrefEntry Add(string key, object value)
    {
        switch (value)
        {
            case int number:
                intData.Add(new ProjectPrefIntEntry { key = key, value = number });
                return intData[^1];
            case float number:
                floatData.Add(new ProjectPrefFloatEntry { key = key, value = number });
                return floatData[^1];
            case bool flag:
                boolData.Add(new ProjectPrefBoolEntry { key = key, value = flag });
                return boolData[^1];
            case string text:
                stringData.Add(new ProjectPrefStringEntry { key = key, value = text });
                return stringData[^1];
            default:
                throw new NotImplementedException($"The setting {key} can't hold {value?.GetType().Name ?? "nothing"}.");
        }
    }

    internal void Remove(string key)
    {
        intData.RemoveAll(entry => entry.key == key);
        floatData.RemoveAll(entry => entry.key == key);
        boolData.RemoveAll(entry => entry.key == key);
        stringData.RemoveAll(entry => entry.key == key);
    }
}

public sealed class ProjectPrefIntEntry : ProjectPrefEntry<int>;

/// <inheritdoc/>
public abstract class ProjectPrefEntry<T> : AbstractProjectPrefEntry
    where T : notnull
{
    public string key = "";
    public T value = default!;

    public override string GetKey() => key;

    public override object GetValue() => value;

    public override void SetValue(object value) => this.value = (T)value;
}

[JsonNumberHandling(JsonNumberHandling.AllowNamedFloatingPointLiterals)]
public sealed class ProjectPrefFloatEntry : ProjectPrefEntry<float>;

public sealed class ProjectPrefBoolEntry : ProjectPrefEntry<bool>;

public sealed class ProjectPrefStringEntry : ProjectPrefEntry<string>;

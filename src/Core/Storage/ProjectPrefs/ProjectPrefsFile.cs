/*
 * Keeps settings in one list per kind of value, so that entries are stored with their concrete
 * type. All joins the lists, Add picks a list by the value's runtime type and Remove clears a key
 * from all four. Add doesn't look for an existing key, so keeping keys unique is up to the caller.
 */
namespace Tessaro.Core;

/// <summary>The form in which settings are stored.</summary>
public sealed class ProjectPrefsFile
{
    public int version = AbstractProjectPrefs.VERSION;
    public List<ProjectPrefIntEntry> intData = [];
    public List<ProjectPrefFloatEntry> floatData = [];
    public List<ProjectPrefBoolEntry> boolData = [];
    public List<ProjectPrefStringEntry> stringData = [];

    /// <summary>
    /// A new collection at each call, but with the same entry objects: changing an entry changes
    /// what is stored, while Add and Remove don't disturb a loop over it.
    /// </summary>
    internal IEnumerable<AbstractProjectPrefEntry> All => [.. intData, .. floatData, .. boolData, .. stringData];

    internal AbstractProjectPrefEntry Add(string key, object value)
    {
        // No number is converted: a long or a double reaches the default arm and throws, as null
        // does.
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

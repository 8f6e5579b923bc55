using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>The settings of this run, from anywhere.</summary>
public static class ProjectPrefs
{
    private static IProjectPrefsImplementation Current => Stage.Current.Get<Holder>().Implementation;

    public static void Initialize(IProjectPrefsImplementation projectPrefsImplementation) =>
        Stage.Current.Get<Holder>().Implementation = projectPrefsImplementation;

    public static void SetInt(string key, int value) => Current.SetInt(key, value);

    public static int GetInt(string key, int defaultValue) => Current.GetInt(key, defaultValue);

    public static void SetFloat(string key, float value) => Current.SetFloat(key, value);

    public static float GetFloat(string key, float defaultValue) => Current.GetFloat(key, defaultValue);

    public static void SetString(string key, string value) => Current.SetString(key, value);

    public static string GetString(string key, string defaultValue) => Current.GetString(key, defaultValue);

    public static void SetBool(string key, bool value) => Current.SetBool(key, value);

    public static bool GetBool(string key, bool defaultValue) => Current.GetBool(key, defaultValue);

    public static bool HasKey(string key) => Current.HasKey(key);

    public static void DeleteKey(string key) => Current.DeleteKey(key);

    public static void DeleteAll() => Current.DeleteAll();

    private sealed class Holder
    {
        private IProjectPrefsImplementation? implementation;

        public IProjectPrefsImplementation Implementation
        {
            get => implementation ??= new DefaultProjectPrefs();
            set => implementation = value;
        }
    }
}

/// <summary>Settings of four kinds by their keys. A setting that is read before it was set is stored with its default.</summary>
public interface IProjectPrefsImplementation
{
    void SetInt(string key, int value);

    int GetInt(string key, int defaultValue);

    void SetFloat(string key, float value);

    float GetFloat(string key, float defaultValue);

    void SetString(string key, string value);

    string GetString(string key, string defaultValue);

    void SetBool(string key, bool value);

    bool GetBool(string key, bool defaultValue);

    bool HasKey(string key);

    void DeleteKey(string key);

    void DeleteAll();
}

/// <summary>The settings beside the program's other files.</summary>
public sealed class DefaultProjectPrefs : AbstractProjectPrefs
{
    public const string PROJECT_PREFS_FILE_PATH = "projectprefs.json";

    public DefaultProjectPrefs() => Load();

    public override string filePath { get; } = Path.Combine(Stage.Current.Get<DataFolders>().Persistent, PROJECT_PREFS_FILE_PATH);
}

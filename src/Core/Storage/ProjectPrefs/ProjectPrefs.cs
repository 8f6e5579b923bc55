/*
 * Gives static access to the settings by passing calls on to one implementation. That
 * implementation sits in a holder fetched from the current stage at every call, so no static field
 * keeps it. Initialize can put in another one; without it, the first access creates
 * DefaultProjectPrefs, which loads its file.
 */
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>The settings of this run, from anywhere.</summary>
public static class ProjectPrefs
{
    private static IProjectPrefsImplementation Current => Stage.Current.Get<Holder>().Implementation;

    /// <summary>
    /// Call this before the first access, or the default implementation is created and loaded
    /// first; its settings aren't carried over to the new one.
    /// </summary>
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
            // The object made here is kept, so later calls don't load the file again.
            get => implementation ??= new DefaultProjectPrefs();
            set => implementation = value;
        }
    }
}

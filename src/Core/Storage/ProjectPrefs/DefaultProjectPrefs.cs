/*
 * Binds the settings to one file in the persistent data folder and loads them as soon as the
 * object is made.
 */
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>The settings beside the program's other files.</summary>
public sealed class DefaultProjectPrefs : AbstractProjectPrefs
{
    public const string PROJECT_PREFS_FILE_PATH = "projectprefs.json";

    public DefaultProjectPrefs() => Load();

    /// <summary>
    /// The initializer runs before the constructor's body, so the path is ready when Load is
    /// called.
    /// </summary>
    public override string filePath { get; } = Path.Combine(Stage.Current.Get<DataFolders>().Persistent, PROJECT_PREFS_FILE_PATH);
}

namespace Tessaro.Engine;

/// <summary>
/// Where a run keeps its files. The program sets the player's own folder; without that a run has a folder for
/// itself that goes with it, so that tests never meet each other's files.
/// </summary>
public sealed class DataFolders : IDisposable
{
    private readonly bool isTemporary;
    private string? persistent;

    public DataFolders() => isTemporary = true;

    /// <param name="persistent">Outlives the program: saves, settings, downloads.</param>
    public DataFolders(string persistent) => this.persistent = Directory.CreateDirectory(persistent).FullName;

    /// <summary>Full path of the folder that outlives the program. It exists.</summary>
    public string Persistent => persistent ??= Directory.CreateTempSubdirectory("stage-").FullName;

    /// <summary>Full path of what was delivered with the program. Read only.</summary>
    public string Package { get; init; } = AppContext.BaseDirectory;

    public void Dispose()
    {
        if (isTemporary && Directory.Exists(persistent))
            Directory.Delete(persistent, recursive: true);
    }
}

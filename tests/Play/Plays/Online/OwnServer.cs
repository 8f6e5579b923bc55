using Microsoft.Data.Sqlite;
using Tessaro.Engine;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>The server that the program starts beside the game, with its own database, on a real port. It uses the play's clock.</summary>
internal sealed class OwnServer : IDisposable
{
    private readonly Stage stage;
    private OnlineServices services = null!;

    public OwnServer(Stage stage)
    {
        this.stage = stage;
        Start();
    }

    private string Players => Path.Combine(stage.Get<DataFolders>().Persistent, "players.db");

    /// <summary>Makes a client. Each start of the server needs a new one, because the port changes.</summary>
    public BackendManager Connect() =>
        new BackendConfiguration().Connect(new EnvironmentConfiguration(services.Address, BackendSecrets.Read()));

    /// <param name="content">The folder of the built content; null for the program's.</param>
    public void Start(string? content = null)
    {
        var settings = new ServerSettings
        {
            Content = content ?? Path.Combine(stage.Get<DataFolders>().Package, "content"),
            Players = Players,
        };
        services = OnlineServices.Start(settings, () => stage.Clock.UtcNow, new Random(1));
    }

    /// <summary>Reads the only player's state from the database. End the server first: it locks the file.</summary>
    public Dictionary<string, string> ReadState()
    {
        using var database = new SqliteConnection($"Data Source={Players};Mode=ReadOnly;Pooling=False");
        database.Open();
        using var query = new SqliteCommand("SELECT key, value FROM records WHERE kind = 'state'", database);
        using var rows = query.ExecuteReader();
        var state = new Dictionary<string, string>();
        while (rows.Read())
            state[rows.GetString(0)] = rows.GetString(1);
        return state;
    }

    public void End() => services.DisposeAsync().AsTask().Wait();

    public void Dispose() => End();
}

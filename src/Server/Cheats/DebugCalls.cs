using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Snapshots of a player's own game, and the list of the content's ids. Only a debug server has these calls.</summary>
internal sealed class DebugCalls : IServerFeature
{
    private const int LongestName = 100;
    private const int MostSnapshots = 50;

    private FeatureRegistry server = null!;

    public void Register(FeatureRegistry server)
    {
        this.server = server;
        server.AddTables(
            "CREATE TABLE IF NOT EXISTS snapshots (id INTEGER PRIMARY KEY, uid INTEGER NOT NULL, name TEXT NOT NULL, clientVersion TEXT NOT NULL, assetVersion TEXT NOT NULL, records TEXT NOT NULL)"
        );
        if (!server.Settings.Debug)
            return;

        server.Calls.Add(SaveSnapshotCheatController.SAVE_SNAPSHOT_SERVICE_PATH, SaveSnapshot);
        server.Calls.Add(LoadSnapshotCheatController.GET_SNAPSHOTS_SERVICE_PATH, GetSnapshots);
        server.Calls.Add(LoadSnapshotCheatController.LOAD_SNAPSHOT_SERVICE_PATH, LoadSnapshot);
        server.Calls.AddOpen(RuntimeDataCacheUtility.IdListPath, (_, _) => ListIds());
    }

    private JsonObject SaveSnapshot(Player player, CallFields fields, DateTime now)
    {
        var name = fields["name"];
        if (name.Length > LongestName || !name.All(SaveSnapshotCheatController.IsAllowedInName))
            throw RefusedException.MalformedData("That is no name for a snapshot");

        var records = JsonSerializer.Serialize(player.TakeSnapshot());
        player.Write(database =>
        {
            database.Execute(
                "INSERT INTO snapshots VALUES (NULL, $1, $2, $3, $4, $5)",
                player.Uid,
                name,
                fields.Get("clientVersion"),
                server.Content.Version,
                records
            );
            database.Execute(
                "DELETE FROM snapshots WHERE id IN (SELECT id FROM snapshots WHERE uid = $1 ORDER BY id DESC LIMIT -1 OFFSET $2)",
                player.Uid,
                MostSnapshots
            );
        });
        return [];
    }

    private JsonObject GetSnapshots(Player player, CallFields fields, DateTime now)
    {
        var snapshots = server.Database.Read(database =>
            database.Select(
                row => new JsonObject
                {
                    ["id"] = row.GetInt32(0),
                    ["name"] = Uri.EscapeDataString(row.GetString(1)),
                    ["clientVersion"] = row.GetString(2),
                    ["assetVersion"] = row.GetString(3),
                },
                "SELECT id, name, clientVersion, assetVersion FROM snapshots WHERE uid = $1 ORDER BY id",
                player.Uid
            )
        );
        return new() { [LoadSnapshotCheatController.SNAPSHOTS_KEY] = new JsonArray([.. snapshots]) };
    }

    private JsonObject LoadSnapshot(Player player, CallFields fields, DateTime now)
    {
        if (!int.TryParse(fields["snapshotId"], NumberStyles.None, CultureInfo.InvariantCulture, out var id))
            throw RefusedException.MalformedData("That is no id of a snapshot");

        var records = server
            .Database.Read(database =>
                database.Select(
                    row => row.GetString(0),
                    "SELECT records FROM snapshots WHERE id = $1 AND uid = $2",
                    id,
                    player.Uid
                )
            )
            .FirstOrDefault()
            ?? throw RefusedException.NotFound("The player has no such snapshot");
        player.Restore(JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(records)!);
        return [];
    }

    private JsonObject ListIds()
    {
        var contents = server.Content.ReadAll<IContentData>(ContentFileKind.Content);
        var episodes = server.Content.ReadAll<EpisodeData>(ContentFileKind.Episode);
        return new()
        {
            ["gameSettings"] = new JsonObject
            {
                ["contentDataCollection"] = List(contents.Select(content => content.id)),
                ["episodeDataCollection"] = List(episodes.Select(episode => episode.id)),
                ["plotpointDataCollection"] = List(episodes.Select(ContentFileKind.StoryIdOf)),
            },
        };

        static JsonArray List(IEnumerable<string> ids) =>
            [.. ids.Distinct().OrderBy(id => id.Length).ThenBy(id => id, StringComparer.Ordinal).Select(id => (JsonNode)id)];
    }
}

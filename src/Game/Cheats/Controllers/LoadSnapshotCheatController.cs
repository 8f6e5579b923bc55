using System.Globalization;
using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

public sealed class LoadSnapshotCheatController : CheatController
{
    public const string GET_SNAPSHOTS_SERVICE_PATH = "service/getSnapshots";
    public const string LOAD_SNAPSHOT_SERVICE_PATH = "service/loadSnapshot";
    public const string SNAPSHOTS_KEY = "snapshots";

    [Authored]
    private Dropdown snapshotDropdown = null!;

    private SnapshotPayload[] snapshots = [];

    public override void Initialize(CheatScreen cheatScreen, ScreenServices services)
    {
        base.Initialize(cheatScreen, services);
        RefreshDropdown();
    }

    public override void DoCheat()
    {
        if (snapshots.ElementAtOrDefault(snapshotDropdown.Value) is not { } snapshot)
            return;

        cheatScreen.ReplaceGame(
            LOAD_SNAPSHOT_SERVICE_PATH,
            new() { ["snapshotId"] = snapshot.id.ToString(CultureInfo.InvariantCulture) },
            _ => cheatScreen.DoReset(),
            "Could not load snapshot"
        );
    }

    public void RefreshDropdown() =>
        lifetime.Call(services.backendManager, GET_SNAPSHOTS_SERVICE_PATH, null, ShowSnapshots, (_, message) =>
            Log.Error($"Could not get snapshot list: {message}")
        );

    /// <summary>The newest first.</summary>
    private void ShowSnapshots(JsonElement reply)
    {
        var hasList = reply.TryGetProperty(SNAPSHOTS_KEY, out var list) && list.ValueKind == JsonValueKind.Array;
        snapshots = hasList ? [.. list.EnumerateArray().Reverse().Select(entry => entry.Deserialize<SnapshotPayload>()!)] : [];
        snapshotDropdown.Options =
        [
            .. snapshots.Select(entry => $"{entry.clientVersion} - {entry.assetVersion}: {Uri.UnescapeDataString(entry.name)}"),
        ];
    }

    public sealed record SnapshotPayload(int id, string name, string clientVersion, string assetVersion);
}

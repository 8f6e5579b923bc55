using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>Under which ids of other services, and on which devices, a player is known.</summary>
internal sealed class Accounts(Database database)
{
    public const string Device = "device";

    private const long MostCodes = 20;
    private const string CountCodes = "SELECT count(*) FROM accounts WHERE service = $1 AND uid = $2";

    public int? Find(string service, string id) =>
        database.Read(connection =>
            connection.Find("SELECT uid FROM accounts WHERE service = $1 AND id = $2", service, id) is long uid
                ? (int)uid
                : (int?)null
        );

    /// <summary>The player of a device, who is new if nobody has signed in there.</summary>
    public int FindOrAdd(string platformId)
    {
        if (Find(Device, platformId) is { } known)
            return known;

        database.Write(connection =>
        {
            if (connection.Find("SELECT uid FROM accounts WHERE service = $1 AND id = $2", Device, platformId) is not null)
                return;

            connection.Execute("INSERT INTO players DEFAULT VALUES");
            connection.Execute("INSERT INTO accounts VALUES ($1, $2, last_insert_rowid())", Device, platformId);
        });
        return Find(Device, platformId)!.Value;
    }

    /// <summary>The player begins to play on this device with the next sign-in there.</summary>
    public void MoveDevice(string platformId, int uid) => database.Write(connection => Set(connection, Device, platformId, uid));

    /// <summary>The player's earlier codes stay good, since they may be written down somewhere. But nobody fills the disk with codes.</summary>
    public void AddCode(string service, string id, int uid)
    {
        database.Write(connection => Set(connection, service, id, uid));
        if (database.Read(connection => connection.Find(CountCodes, service, uid)) is > MostCodes)
            Link(service, id, uid);
    }

    /// <summary>An id leads to one player, and a player has one id at each service.</summary>
    public void Link(string service, string id, int uid) =>
        database.Write(connection =>
        {
            Remove(connection, service, uid);
            Set(connection, service, id, uid);
        });

    public void Unlink(string service, int uid) => database.Write(connection => Remove(connection, service, uid));

    private static void Set(SqliteConnection connection, string service, string id, int uid) =>
        connection.Execute("INSERT OR REPLACE INTO accounts VALUES ($1, $2, $3)", service, id, uid);

    private static void Remove(SqliteConnection connection, string service, int uid) =>
        connection.Execute("DELETE FROM accounts WHERE service = $1 AND uid = $2", service, uid);
}

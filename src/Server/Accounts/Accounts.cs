using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>Under which ids of other services, and on which devices, a player is known.</summary>
internal sealed class Accounts(Database database)
{
    public const string Device = "device";

    /// <summary>Leaves a player the named id and 19 others.</summary>
    private const string ForgetOthers = """
        DELETE FROM accounts WHERE service = $1 AND id IN
        (SELECT id FROM accounts WHERE service = $1 AND uid = $2 AND id <> $3 LIMIT -1 OFFSET 19)
        """;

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

    /// <summary>
    /// The player's earlier ids at the service stay good, since they may be written down somewhere. From the 21st on, each replaces
    /// one of them, or a program could fill the disk.
    /// </summary>
    public void AddLink(string service, string id, int uid) =>
        database.Write(connection =>
        {
            Set(connection, service, id, uid);
            connection.Execute(ForgetOthers, service, uid, id);
        });

    /// <summary>An id leads to one player, and a player has one id at each service.</summary>
    public void Link(string service, string id, int uid) =>
        database.Write(connection =>
        {
            Remove(connection, service, uid);
            Set(connection, service, id, uid);
        });

    public void Unlink(string service, int uid) => database.Write(connection => Remove(connection, service, uid));

    /// <summary>Nothing leads to a player who has been deleted meanwhile.</summary>
    private static void Set(SqliteConnection connection, string service, string id, int uid) =>
        connection.Execute("INSERT OR REPLACE INTO accounts SELECT $1, $2, uid FROM players WHERE uid = $3", service, id, uid);

    private static void Remove(SqliteConnection connection, string service, int uid) =>
        connection.Execute("DELETE FROM accounts WHERE service = $1 AND uid = $2", service, uid);
}

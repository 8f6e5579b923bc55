namespace Vantor.Server;

/// <summary>The game's own server has one player. If that player's device has lost its id, the server knows whose game it holds.</summary>
internal static class OwnerSearch
{
    private const string LastPlayedDevice = """
        SELECT id FROM accounts LEFT JOIN records ON records.uid = accounts.uid AND kind = 'fact' AND key = 'lastPlayed'
        WHERE service = $1 ORDER BY CAST(value AS INTEGER) DESC LIMIT 1
        """;

    /// <summary>Gives an unknown device the game that was played last.</summary>
    /// <returns>Whether the device was unknown and there was such a game.</returns>
    public static bool FindAgain(Database database, string platformId)
    {
        if (new Accounts(database).Find(Accounts.Device, platformId) is not null)
            return false;
        if (database.Read(connection => connection.Find(LastPlayedDevice, Accounts.Device)) is not string lostId)
            return false;

        database.Write(connection =>
            connection.Execute("UPDATE accounts SET id = $1 WHERE service = $2 AND id = $3", platformId, Accounts.Device, lostId)
        );
        return true;
    }
}

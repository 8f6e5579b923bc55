/*
 * Registers the login and profile calls and makes the two tables behind them. A player's logIn
 * creates an empty profile row, which the name and avatar calls then update and Forget deletes.
 * IdOf and Reply give the ids and the reply envelope, which the boards use too, so both sides name
 * a player alike.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Logins and profiles of the hosted backend. Only players who have joined the social network have a profile.</summary>
internal sealed class HostedCalls : IServerFeature
{
    /// <summary>
    /// Counted in UTF-16 units: a name of exactly 100 passes, one of 101 is refused.
    /// </summary>
    public const int LongestName = 100;
    public const int LongestAddress = 300;

    public void Register(FeatureRegistry server)
    {
        // The key of hostedStatistics begins with statistic and version, so the newest version of
        // a statistic is found without reading the whole table.
        server.AddTables(
            """
            CREATE TABLE IF NOT EXISTS hostedProfiles (uid INTEGER PRIMARY KEY, name TEXT NOT NULL, avatar TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS hostedStatistics (uid INTEGER, statistic TEXT, version INTEGER, value INTEGER NOT NULL, PRIMARY KEY (statistic, version, uid)) WITHOUT ROWID;
            """
        );
        server.Calls.Add("hosted/logInAsGuest", (_, _, _) => Reply(new HostedLogin("guest", IsNewlyCreated: false)));
        server.Calls.Add("hosted/logIn", (player, _, _) => LogIn(server, player));
        server.Calls.Add("hosted/setDisplayName", (player, fields, _) => Set(player, "name", fields["name"], LongestName));
        server.Calls.Add("hosted/setAvatarUrl", (player, fields, _) => Set(player, "avatar", fields["url"], LongestAddress));
    }

    public static string IdOf(long uid) => $"player{uid.ToString(CultureInfo.InvariantCulture)}";

    /// <summary>A player who leaves the social network disappears from the friends' boards.</summary>
    public static void Forget(Player player) =>
        player.Write(database => database.Execute("DELETE FROM hostedProfiles WHERE uid = $1", player.Uid));

    public static JsonObject Reply<T>(T result) => new() { ["result"] = JsonSerializer.SerializeToNode(result) };

    private static JsonObject LogIn(FeatureRegistry server, Player player)
    {
        var name = server.Database.Read(database => database.Find("SELECT name FROM hostedProfiles WHERE uid = $1", player.Uid));
        // Leaves an existing row as it is, so a repeated login keeps the name and avatar. The
        // login counts as new until a name is set, however often it is made.
        player.Write(database => database.Execute("INSERT OR IGNORE INTO hostedProfiles VALUES ($1, '', '')", player.Uid));
        return Reply(new HostedLogin(IdOf(player.Uid), IsNewlyCreated: name is null or ""));
    }

    /// <summary>
    /// The column becomes part of the SQL text, as a parameter can't name one, so it must stay a
    /// constant from Register. Without a profile row the update changes nothing, and the reply is
    /// still true.
    /// </summary>
    private static JsonObject Set(Player player, string column, string value, int longest)
    {
        if (value.Length > longest)
            throw RefusedException.MalformedData($"The {column} is too long");

        player.Write(database => database.Execute($"UPDATE hostedProfiles SET {column} = $1 WHERE uid = $2", value, player.Uid));
        return Reply(true);
    }
}

using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>
/// The players' scores. SQLite finds a row's rank only by counting all rows before it, so the boards in use are also kept in
/// memory, sorted. Who has no point yet isn't on a board. Everything here runs under the database's lock.
/// </summary>
internal sealed class ScoreTable
{
    public const string Statements = """
        CREATE TABLE IF NOT EXISTS scores (uid INTEGER, round TEXT, tier TEXT NOT NULL, score INTEGER NOT NULL, PRIMARY KEY (uid, round)) WITHOUT ROWID;
        CREATE INDEX IF NOT EXISTS scoresByPlace ON scores (round, tier, score DESC, uid);
        """;

    private const int MostBoardsKept = 64;

    private readonly Dictionary<(string Round, string Tier), List<Contestant>> boards = [];
    private long knownChecksum;

    /// <returns>The players of a board, best first.</returns>
    public List<Contestant> Read(SqliteConnection database, string round, string tier)
    {
        ForgetIfChanged(database);
        if (boards.TryGetValue((round, tier), out var board))
            return board;

        if (boards.Count >= MostBoardsKept)
            boards.Clear();
        return boards[(round, tier)] = database.Select(
            row => new Contestant(row.GetInt32(0), row.GetInt64(1)),
            "SELECT uid, score FROM scores WHERE round = $1 AND tier = $2 AND score > 0 ORDER BY score DESC, uid",
            round,
            tier
        );
    }

    public void Write(SqliteConnection database, string round, string tier, Contestant player)
    {
        ForgetIfChanged(database);
        var before = database.Find("SELECT score FROM scores WHERE uid = $1 AND round = $2", player.Id, round) as long?;
        database.Execute("INSERT OR REPLACE INTO scores VALUES ($1, $2, $3, $4)", player.Id, round, tier, player.Score);
        if (boards.TryGetValue((round, tier), out var board))
        {
            if (before is { } score && board.BinarySearch(player with { Score = score }) is var place and >= 0)
                board.RemoveAt(place);
            if (player.Score > 0)
                board.Insert(~board.BinarySearch(player), player);
        }

        knownChecksum = Checksums.Of(database, "scores");
    }

    /// <summary>The table also changes without this class: a transaction is rolled back, or a player is deleted.</summary>
    private void ForgetIfChanged(SqliteConnection database)
    {
        var checksum = Checksums.Of(database, "scores");
        if (checksum != knownChecksum)
            boards.Clear();
        knownChecksum = checksum;
    }
}

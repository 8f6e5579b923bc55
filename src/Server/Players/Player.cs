using System.Globalization;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>What the server keeps of a player.</summary>
public sealed class Player
{
    private const string ContentFact = "contentId";
    private const string OverFact = "over";

    /// <summary>Many small payouts add up to a little more or less than one of them all, as a part of the whole.</summary>
    private const double RoundingError = 1e-9;

    private readonly Records facts = new("fact");
    private readonly Records corrections = new("correction");
    private bool isDeleted;
    private bool isErased;

    internal Player(int uid)
    {
        Uid = uid;
        Session = new Session(this, facts);
    }

    public int Uid { get; }

    /// <summary>None before the player has begun a content.</summary>
    public string? ContentId
    {
        get => facts[ContentFact];
        internal set => facts[ContentFact] = value;
    }

    public PlayerState State { get; } = new();

    /// <summary>When the game last sent something, in seconds since 1970.</summary>
    internal long LastPlayed
    {
        get => long.Parse(facts["lastPlayed"] ?? "0", CultureInfo.InvariantCulture);
        set => facts["lastPlayed"] = value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The player's name at the social network; none while not linked.</summary>
    internal string? ShownName
    {
        get => facts["shownName"];
        set => facts["shownName"] = value;
    }

    internal string? Avatar
    {
        get => facts["avatar"];
        set => facts["avatar"] = value;
    }

    public Inbox Inbox { get; } = new();

    internal Session Session { get; }

    /// <summary>
    /// The player has been reset or deleted. What the running game still sends belongs to what is gone, and must not bring it back.
    /// </summary>
    internal bool IsOver => isDeleted || facts[OverFact] is not null;

    /// <summary>The replies to this session's batches by their tokens, for a game that asks again because a reply was lost.</summary>
    internal Records Batches { get; } = new("batch");

    /// <summary>The results that the player's crates hold, as the game was told.</summary>
    internal Records Crates { get; } = new("crate");

    /// <summary>When the player's free crates may open again.</summary>
    internal Records Openings { get; } = new("opening");

    /// <summary>What the player has reached and not claimed yet.</summary>
    internal Records Owed { get; } = new("owed");

    private Records[] All => [facts, corrections, State.Records, Inbox.Records, Batches, Crates, Openings, Owed];

    /// <summary>Lets the device speak for the player, and nobody else any more.</summary>
    /// <returns>the session's key</returns>
    internal string SignIn(string platformId, string fields, DateTime now)
    {
        facts[OverFact] = null;
        return Session.Begin(platformId, fields, now);
    }

    /// <summary>Moves a number of the player's state; the game hears of it with the next batch.</summary>
    /// <param name="key">the number's save key</param>
    /// <param name="delta">by how much</param>
    /// <param name="goalIndex">for a goal's progress: the goal that it is meant for</param>
    public void Correct(string key, double delta, int? goalIndex = null)
    {
        var correction = new JsonObject { ["delta"] = delta };
        if (goalIndex is { } index)
            correction["goalIndex"] = index;
        corrections[key] = correction.ToJsonString();
    }

    /// <summary>Makes an amount what it should be. The game sends whole ones, so less than one is no difference.</summary>
    internal void Settle(string key, double amount)
    {
        if (State[key] is null)
            return;

        var expected = Math.Max(0, amount);
        var difference = expected - State.ReadNumber(key);
        if (Math.Abs(difference) >= Math.Max(1, expected * RoundingError))
            Correct(key, difference);
    }

    /// <summary>Applies the corrections to the state that the game has just sent, as the game will do with its own.</summary>
    internal JsonObject TakeCorrections()
    {
        var told = new JsonObject();
        foreach (var (key, text) in corrections.Texts)
        {
            var correction = JsonNode.Parse(text)!;
            State.Add(key, (double)correction["delta"]!);
            told[key] = correction;
        }

        corrections.Clear();
        return told;
    }

    /// <returns>Whether the player gets the starting amounts of the content: only the first time.</returns>
    internal bool Begin(string contentId)
    {
        ContentId = contentId;
        var isNew = facts["begun." + contentId] is null;
        facts["begun." + contentId] = "true";
        return isNew;
    }

    /// <summary>The player starts anew with the next sign-in.</summary>
    internal void Reset()
    {
        foreach (var records in All.Except([facts, Batches]))
            records.Clear();
        foreach (var begun in facts.Texts.Keys.Where(key => key.StartsWith("begun.", StringComparison.Ordinal)).ToArray())
            facts[begun] = null;
        ContentId = null;
        facts[OverFact] = "true";
    }

    /// <summary>Nothing of the player is kept.</summary>
    internal void Delete() => isDeleted = true;

    internal static Player Load(int uid, SqliteConnection database)
    {
        var player = new Player(uid);
        var records = player.All.ToDictionary(records => records.Kind);
        database
            .Select(
                row => (Kind: row.GetString(0), Key: row.GetString(1), Text: row.GetString(2)),
                "SELECT kind, key, value FROM records WHERE uid = $1",
                uid
            )
            .ForEach(row => records[row.Kind].Load(row.Key, row.Text));
        return player;
    }

    /// <returns>what stores the changes since the last time; null when there are none</returns>
    internal Action<SqliteConnection>? TakeChanges()
    {
        if (isErased)
            return null;
        if (isDeleted)
        {
            isErased = true;
            return Erase;
        }

        var changes = All.SelectMany(records => records.TakeChanges().Select(change => (records.Kind, change.Key, change.Value)))
            .ToArray();
        return changes.Length == 0 ? null : Store;

        void Store(SqliteConnection database)
        {
            foreach (var (kind, key, value) in changes)
            {
                if (value is null)
                    database.Execute("DELETE FROM records WHERE uid = $1 AND kind = $2 AND key = $3", Uid, kind, key);
                else
                    database.Execute("INSERT OR REPLACE INTO records VALUES ($1, $2, $3, $4)", Uid, kind, key, value);
            }
        }
    }

    private void Erase(SqliteConnection database)
    {
        foreach (var table in new[] { "records", "accounts", "players" })
            database.Execute($"DELETE FROM {table} WHERE uid = $1", Uid);
    }
}

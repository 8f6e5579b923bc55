using System.Globalization;
using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>What the server keeps of a player.</summary>
public sealed class Player
{
    /// <summary>In bytes of <see cref="Size"/>. Who has signed in and played no further takes up much less, any real game more.</summary>
    internal const long LeastGame = 16 << 10;

    /// <summary>How many players have a game that isn't smaller.</summary>
    internal static readonly string CountGames = $"""
        SELECT count(*) FROM (SELECT uid FROM records GROUP BY uid
        HAVING sum({Server.Notes.BytesBesideLetters} + {sizeof(char)} * (length(key) + length(value))) >= {LeastGame})
        """;

    private const string ContentFact = "contentId";
    private const string OverFact = "over";
    private const string BegunFact = "begun.";

    private readonly Dictionary<string, Notes> kinds = [];
    private readonly List<Action<SqliteConnection>> writes = [];
    private readonly Notes facts;
    private bool isDeleted;

    internal Player(int uid)
    {
        Uid = uid;
        facts = Notes("fact");
        Session = new Session(this, facts);
        State = new PlayerState(Notes("state"));
        Owed = new Owed(Notes("owed"));
        Inbox = new Inbox(Notes("message"));
        Batches = new AnsweredBatches(Notes("batch"));
        Openings = new Times(Notes("opening"));
        PaidUntil = new Times(Notes("paidUntil"));
        Timeline = new Timeline(new Times(Notes("timeline")), new Silences(Notes("silence")));
        Gifts = new Gifts(new Times(Notes("gift")), Timeline);
    }

    public int Uid { get; }

    /// <summary>Null before the player has begun a content.</summary>
    public string? ContentId
    {
        get => facts[ContentFact];
        internal set => facts[ContentFact] = value;
    }

    public PlayerState State { get; }

    public Owed Owed { get; }

    public Inbox Inbox { get; }

    /// <summary>When the game last sent something, in seconds since 1970.</summary>
    internal long LastPlayed
    {
        get => long.Parse(facts["lastPlayed"] ?? "0", CultureInfo.InvariantCulture);
        set => facts["lastPlayed"] = value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The player's name at the social network; null while not linked.</summary>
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

    /// <summary>The player's luck, which game and server draw random rewards from. 0 before the first sign-in that tells it.</summary>
    internal int SeedToken
    {
        get => int.Parse(facts["seedToken"] ?? "0", CultureInfo.InvariantCulture);
        set => facts["seedToken"] = value.ToString(CultureInfo.InvariantCulture);
    }

    internal Session Session { get; }

    /// <summary>
    /// The player has been reset or deleted. What the running game still sends belongs to what is gone, and must not bring it back.
    /// </summary>
    internal bool IsOver => isDeleted || facts[OverFact] is not null;

    /// <summary>
    /// The other game that an account code has led to, by the code. The player was asked which of the two to keep, and may choose
    /// again in the same session.
    /// </summary>
    internal Notes Rivals => Notes("rival");

    internal AnsweredBatches Batches { get; }

    /// <summary>When the player's free crates may open again.</summary>
    internal Times Openings { get; }

    /// <summary>Up to when each scheme's production has been paid, in the time of the <see cref="Timeline"/>.</summary>
    internal Times PaidUntil { get; }

    /// <summary>For each scheme, what absences have brought and no video has multiplied yet.</summary>
    internal Notes EarnedAway => Notes("earnedAway");

    internal Timeline Timeline { get; }

    internal Gifts Gifts { get; }

    /// <summary>About how many bytes the player takes up in memory.</summary>
    internal long Size => kinds.Values.Sum(static notes => notes.Size);

    /// <summary>The player's texts of one kind. A feature names a kind of its own; it is stored, reset and deleted like the others.</summary>
    internal Notes Notes(string kind) => kinds.TryGetValue(kind, out var notes) ? notes : kinds[kind] = new Notes(kind);

    /// <summary>Writes to a feature's table in the transaction that stores this call's changes, and only if the call succeeds.</summary>
    internal void Write(Action<SqliteConnection> write) => writes.Add(write);

    /// <summary>From now on only this device may speak for the player.</summary>
    /// <returns>the session's key</returns>
    internal string SignIn(string platformId, CallFields fields)
    {
        facts[OverFact] = null;
        return Session.Begin(platformId, fields);
    }

    /// <returns>Whether the player gets the starting amounts of the content: only the first time.</returns>
    internal bool Begin(string contentId)
    {
        ContentId = contentId;
        var isNew = facts[BegunFact + contentId] is null;
        facts[BegunFact + contentId] = "true";
        return isNew;
    }

    /// <summary>Removes every record whose key begins with the content's id, so that the content starts fresh the next time.</summary>
    internal void StartOver(string contentId)
    {
        facts[BegunFact + contentId] = null;
        foreach (var notes in kinds.Values)
            notes.Clear($"{contentId}.");
    }

    /// <summary>
    /// Exchanges all that the player has in the content. The records so far are put aside under one name, and those that lie there
    /// under the other come back. If there are none, the content starts fresh.
    /// </summary>
    internal void SwapRecords(string contentId, string played, string next)
    {
        var aside = Notes("aside");
        var returning = aside[$"{contentId}@{next}"];
        aside.Clear($"{contentId}@"); // only the last ones are kept
        if (facts[BegunFact + contentId] is not null)
            aside[$"{contentId}@{played}"] = JsonSerializer.Serialize(
                kinds.Values.ToDictionary(notes => notes.Kind, notes => notes.StartingWith($"{contentId}.").ToDictionary())
            );

        StartOver(contentId);
        if (returning is null)
            return;

        Add(JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(returning)!);
        facts[BegunFact + contentId] = "true";
    }

    /// <summary>The player starts anew with the next sign-in.</summary>
    internal void Reset()
    {
        foreach (var notes in kinds.Values.Except([facts]))
            notes.Clear();
        facts.Clear(BegunFact);
        ContentId = null;
        facts[OverFact] = "true";
    }

    /// <summary>The player's game, by kind of record. What belongs to the session or the account isn't in it.</summary>
    internal Dictionary<string, Dictionary<string, string>> TakeSnapshot() =>
        kinds
            .Values.Where(notes => notes.Kind is not "batch")
            .ToDictionary(
                notes => notes.Kind,
                notes => notes.Texts.Where(text => notes != facts || IsOfTheGame(text.Key)).ToDictionary()
            );

    /// <summary>The player goes on from a snapshot with the next sign-in.</summary>
    internal void Restore(Dictionary<string, Dictionary<string, string>> snapshot)
    {
        Reset();
        Add(snapshot);
    }

    private void Add(Dictionary<string, Dictionary<string, string>> records)
    {
        foreach (var (kind, texts) in records)
        foreach (var (key, text) in texts)
            Notes(kind)[key] = text;
    }

    private static bool IsOfTheGame(string fact) => fact == ContentFact || fact.StartsWith(BegunFact, StringComparison.Ordinal);

    /// <summary>Nothing more of the player is stored; the caller erases what was.</summary>
    internal void Delete() => isDeleted = true;

    internal static Player Load(int uid, SqliteConnection database)
    {
        var player = new Player(uid);
        var rows = database.Select(
            row => (Kind: row.GetString(0), Key: row.GetString(1), Text: row.GetString(2)),
            "SELECT kind, key, value FROM records WHERE uid = $1",
            uid
        );
        foreach (var (kind, key, text) in rows)
            player.Notes(kind).Load(key, text);
        return player;
    }

    /// <returns>what stores the changes since the last time; null when there are none</returns>
    internal Action<SqliteConnection>? TakeChanges()
    {
        if (isDeleted)
            return null;

        var changes = kinds
            .Values.SelectMany(notes => notes.TakeChanges().Select(change => (notes.Kind, change.Key, change.Value)))
            .ToArray();
        var tableWrites = writes.ToArray();
        writes.Clear();
        return changes.Length + tableWrites.Length == 0 ? null : Store;

        void Store(SqliteConnection database)
        {
            database.ExecuteForEach(
                "DELETE FROM records WHERE uid = $1 AND kind = $2 AND key = $3",
                changes.Where(change => change.Value is null).Select(change => new object[] { Uid, change.Kind, change.Key })
            );
            database.ExecuteForEach(
                "INSERT OR REPLACE INTO records VALUES ($1, $2, $3, $4)",
                changes
                    .Where(change => change.Value is not null)
                    .Select(change => new object[] { Uid, change.Kind, change.Key, change.Value! })
            );
            foreach (var write in tableWrites)
                write(database);
        }
    }
}

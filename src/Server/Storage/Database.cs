using System.Collections.Concurrent;
using System.Data;
using System.Runtime.ExceptionServices;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// Everything that the server keeps, in one file. What was written is on the disk when <see cref="Write"/> returns. Waiting for
/// the disk is what takes time, so writes from several threads share one wait.
/// </summary>
internal sealed class Database : IDisposable
{
    private const string Tables = """
        CREATE TABLE IF NOT EXISTS players (uid INTEGER PRIMARY KEY AUTOINCREMENT);
        CREATE TABLE IF NOT EXISTS accounts (service TEXT, id TEXT, uid INTEGER NOT NULL, PRIMARY KEY (service, id)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS records (uid INTEGER, kind TEXT, key TEXT, value TEXT NOT NULL, PRIMARY KEY (uid, kind, key)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS events (number INTEGER PRIMARY KEY, signature TEXT NOT NULL UNIQUE, event TEXT NOT NULL);
        """;

    private readonly SqliteConnection connection;
    private readonly DatabaseCopy? copy;
    private readonly bool hasOnePlayer;
    private readonly ConcurrentQueue<Change> waiting = [];

    /// <param name="file">none for a server that forgets everything when it ends</param>
    /// <param name="hasOnePlayer">whether it is a game's own, in the player's folder</param>
    /// <exception cref="IOException">Another server has the file.</exception>
    public Database(string? file, bool hasOnePlayer = false)
    {
        this.hasOnePlayer = hasOnePlayer;
        copy = file is null ? null : new DatabaseCopy(file);
        try
        {
            Recovery = copy?.Secure() ?? SaveRecovery.None;
            connection = SqliteCommands.Open(file ?? ":memory:");
            Prepare();
        }
        catch (SqliteException problem) when (problem.SqliteErrorCode is raw.SQLITE_BUSY)
        {
            connection?.Dispose();
            throw new IOException($"{file} is in use. Another server runs with the same players.", problem);
        }
    }

    private void Prepare()
    {
        Execute("PRAGMA locking_mode = EXCLUSIVE"); // a second server on the same file would know nothing of this one's players
        Execute("PRAGMA journal_mode = WAL");
        Execute("PRAGMA synchronous = FULL");
        Execute("PRAGMA secure_delete = ON"); // what a player has deleted must not stay in the file's free space
        Execute("PRAGMA temp_store = MEMORY");
        if (hasOnePlayer)
            Execute("PRAGMA wal_autocheckpoint = 1"); // every save reaches the main file, since a damaged log goes unnoticed

        Execute("BEGIN");
        MakeTables();
        Checksums.Follow(connection);
        Execute("COMMIT");
    }

    /// <summary>What this start did about a damaged or missing file.</summary>
    public SaveRecovery Recovery { get; }

    public T Read<T>(Func<SqliteConnection, T> query)
    {
        lock (connection)
            return query(connection);
    }

    /// <summary>All of the change is kept, or nothing.</summary>
    /// <exception cref="RefusedException">The disk is full.</exception>
    public void Write(Action<SqliteConnection> write)
    {
        var change = new Change(write);
        waiting.Enqueue(change);
        lock (connection)
        {
            if (!change.IsDone)
                CommitWaiting();
        }

        if (change.Failure?.SourceException is SqliteException { SqliteErrorCode: raw.SQLITE_FULL })
            throw new RefusedException(
                BackendErrorTexts.TextOf(BackendResponseError.CouchbaseException),
                BackendErrorTexts.DiskFull
            );

        change.Failure?.Throw();
    }

    /// <summary>
    /// Removes a player's rows from every table that has a "uid", and what the copy and the log hold of them. The copy comes
    /// first: while another program holds it, the player stays, and can be erased later.
    /// </summary>
    public void Erase(int uid)
    {
        lock (connection)
        {
            copy?.Erase(DeleteRows);
            if (hasOnePlayer)
                copy?.DeleteRemains();
            Write(DeleteRows);
            Execute("PRAGMA wal_checkpoint(TRUNCATE)");
        }

        void DeleteRows(SqliteConnection database)
        {
            foreach (var table in database.Tables().Where(table => database.ColumnsOf(table).Contains("uid")))
                database.Execute($"DELETE FROM {SqliteCommands.Quoted(table)} WHERE uid = $1", uid);
        }
    }

    public void Dispose()
    {
        if (connection.State == ConnectionState.Closed)
            return;

        connection.Dispose();
        try
        {
            copy?.Refresh();
        }
        catch (Exception problem) when (problem is SqliteException or IOException)
        {
            Log.Warning($"The players can't be copied, so the last copy stays: {problem.Message}");
        }
    }

    private void MakeTables()
    {
        Execute(Tables);
        if (!connection.ColumnsOf("events").Contains("uid"))
            Execute("ALTER TABLE events ADD COLUMN uid INTEGER NOT NULL DEFAULT 0"); // the first databases had none
    }

    private void CommitWaiting()
    {
        var changes = new List<Change>();
        while (waiting.TryDequeue(out var change))
            changes.Add(change);
        try
        {
            Execute("BEGIN IMMEDIATE");
            foreach (var change in changes)
                Apply(change);
            Execute("COMMIT");
        }
        catch (Exception problem)
        {
            foreach (var change in changes)
                change.Failure ??= ExceptionDispatchInfo.Capture(problem);
            if (raw.sqlite3_get_autocommit(connection.Handle) == 0)
                Execute("ROLLBACK");
        }

        foreach (var change in changes)
            change.IsDone = true;
    }

    /// <summary>One that fails leaves the others as they are.</summary>
    private void Apply(Change change)
    {
        Execute("SAVEPOINT change");
        try
        {
            change.Write(connection);
        }
        catch (Exception problem)
        {
            change.Failure = ExceptionDispatchInfo.Capture(problem);
            Execute("ROLLBACK TO change");
        }

        Execute("RELEASE change");
    }

    private void Execute(string sql) => connection.Execute(sql);

    private sealed class Change(Action<SqliteConnection> write)
    {
        public Action<SqliteConnection> Write { get; } = write;

        public bool IsDone { get; set; }

        public ExceptionDispatchInfo? Failure { get; set; }
    }
}

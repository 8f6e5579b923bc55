using System.Collections.Concurrent;
using System.Runtime.ExceptionServices;
using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>
/// Everything that the server keeps, in one file. What was written is on the disk when <see cref="Write"/> returns. Waiting
/// for the disk is what takes time, so whoever writes at the same time shares one wait.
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
    private readonly ConcurrentQueue<Change> waiting = [];

    /// <param name="file">none for a server that forgets everything when it ends</param>
    public Database(string? file)
    {
        if (file is not null)
            DatabaseCopy.Secure(file);
        connection = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false }.ToString()
        );
        connection.Open();
        Execute("PRAGMA locking_mode = EXCLUSIVE"); // a second server on the same file would know nothing of this one's players
        Execute("PRAGMA journal_mode = WAL");
        Execute("PRAGMA synchronous = FULL");
        Execute(Tables);
    }

    public T Read<T>(Func<SqliteConnection, T> query)
    {
        lock (connection)
            return query(connection);
    }

    /// <summary>All of the change is kept, or nothing.</summary>
    public void Write(Action<SqliteConnection> write)
    {
        var change = new Change(write);
        waiting.Enqueue(change);
        lock (connection)
        {
            if (!change.IsDone)
                CommitWaiting();
        }

        change.Failure?.Throw();
    }

    public void Dispose() => connection.Dispose();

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
            if (SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0)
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

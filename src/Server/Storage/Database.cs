using System.Data;
using System.Threading;
using Microsoft.Data.Sqlite;
using SQLitePCL;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>Everything that the server keeps, in one file. What was written is on the disk when <see cref="Write"/> returns.</summary>
internal sealed class Database : IDisposable
{
    private const string Tables = """
        CREATE TABLE IF NOT EXISTS players (uid INTEGER PRIMARY KEY AUTOINCREMENT);
        CREATE TABLE IF NOT EXISTS accounts (service TEXT, id TEXT, uid INTEGER NOT NULL, PRIMARY KEY (service, id)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS records (uid INTEGER, kind TEXT, key TEXT, value TEXT NOT NULL, PRIMARY KEY (uid, kind, key)) WITHOUT ROWID;
        """;

    private const long KeptForSaves = 256 << 20;
    private const long LargestPlayer = 2 << 20; // with the copy
    private const long LeastBytesFree = 1 << 20;

    private readonly string? file;
    private readonly SqliteConnection connection;
    private readonly DatabaseCopy? copy;
    private readonly bool hasOnePlayer;
    private readonly Lock copying = new();
    private readonly Timer? timer;
    private volatile bool isEnding;
    private volatile bool isFull;

    /// <param name="file">none for a server that forgets everything when it ends</param>
    /// <param name="hasOnePlayer">whether it is a game's own, in the player's folder</param>
    /// <param name="copyInterval">how often a copy is made while the server runs; never unless it is set</param>
    /// <exception cref="IOException">Another server has the file, or the disk is full or faulty; the message is for the player.</exception>
    public Database(string? file, bool hasOnePlayer = false, TimeSpan? copyInterval = null)
    {
        (this.file, this.hasOnePlayer) = (file, hasOnePlayer);
        FreeSpace = ReadFreeSpace;
        copy = file is null ? null : new DatabaseCopy(file, keepsOlder: !hasOnePlayer);
        try
        {
            Recovery = copy?.Secure() ?? SaveRecovery.None;
            connection = SqliteCommands.Open(file ?? ":memory:");
            Prepare();
        }
        catch (SqliteException problem)
        {
            connection?.Dispose(); // or the next try would find the file in use
            throw new IOException(Explain(problem), problem);
        }

        if (copyInterval is { } interval)
            timer = new Timer(_ => Copy(), null, interval, interval);
    }

    private string Explain(SqliteException problem) =>
        IsDiskFull(problem) ? BackendErrorTexts.DiskFull
        : problem.SqliteErrorCode is raw.SQLITE_BUSY ? $"{file} is in use. Another server runs with the same players."
        : problem.SqliteErrorCode is raw.SQLITE_CANTOPEN ? $"{file} can't be opened or made."
        : problem.SqliteErrorCode is raw.SQLITE_IOERR or raw.SQLITE_CORRUPT ? DatabaseCopy.AdviceOnFaultyDisk(file!) // it was sound just now
        : problem.Message;

    private void Prepare()
    {
        Execute("PRAGMA locking_mode = EXCLUSIVE"); // a second server on the same file would know nothing of this one's players
        Execute("PRAGMA journal_mode = TRUNCATE"); // leaves no log, which SQLite would add to any file in this one's place
        Execute("PRAGMA synchronous = FULL");
        Execute("PRAGMA temp_store = MEMORY");
        if (connection.Tables().Contains("events"))
            Execute("DROP TABLE events; VACUUM"); // reports of games, which older servers kept

        Execute("PRAGMA secure_delete = ON"); // what a player has deleted must not stay in the file's free space
        Execute("BEGIN EXCLUSIVE");
        Execute(Tables);
        Checksums.Follow(connection);
        Execute("COMMIT");
    }

    /// <summary>Whether the server stands alone and keeps its players. Anybody may come to it.</summary>
    public bool IsShared => file is not null && !hasOnePlayer;

    /// <summary>Whether everybody who has saved a game would find room for the largest one even if eight more came.</summary>
    public bool HasRoomForNewPlayers =>
        !IsShared || FreeSpace() > LargestPlayer * (8 + Read(connection => (long)connection.Find(Player.CountGames)!));

    /// <summary>Bytes on the database's disk. Tests have a disk of their own.</summary>
    public Func<long> FreeSpace { get; set; }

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
        lock (connection)
        {
            RefuseIfFull(() =>
            {
                using var change = connection.BeginTransaction();
                write(connection);
                change.Commit();
            });
        }
    }

    /// <summary>
    /// Removes a player's rows from every table that has a "uid", and what the copy holds of them. The copy comes first: while
    /// another program holds it, the player stays, and can be erased later.
    /// </summary>
    /// <exception cref="RefusedException">The disk is full.</exception>
    public void Erase(int uid)
    {
        lock (copying) // or a copy that is nearly done would bring the rows back
        {
            RefuseIfFull(() => copy?.Erase(DeleteRows));
            if (hasOnePlayer)
                copy?.DeleteRemains();
            Write(DeleteRows);
        }

        void DeleteRows(SqliteConnection database)
        {
            foreach (var table in database.Tables().Where(table => database.ColumnsOf(table).Contains("uid")))
                database.Execute($"DELETE FROM {SqliteCommands.Quoted(table)} WHERE uid = $1", uid);
        }
    }

    /// <summary>Makes a new copy beside the last ones, while players go on.</summary>
    public void Copy()
    {
        if (file is null || !copying.TryEnter())
            return;

        try
        {
            if (isEnding)
                return;
            if (FreeSpace() - new FileInfo(file).Length > KeptForSaves)
                copy!.Refresh(connection, () => isEnding);
            else
                Log.Warning("The disk is nearly full, so the players aren't copied.");
        }
        catch (Exception problem)
        {
            Log.Error($"The players can't be copied, so the last copies stay: {problem.Message}");
        }
        finally
        {
            copying.Exit();
        }
    }

    public void Dispose()
    {
        if (connection.State == ConnectionState.Closed)
            return;

        timer?.Dispose();
        isEnding = true;
        lock (copying)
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

    private void RefuseIfFull(Action write)
    {
        try
        {
            write();
            isFull = isFull && FreeSpace() < LeastBytesFree; // small changes may still fit
        }
        catch (SqliteException problem) when (IsDiskFull(problem))
        {
            if (!isFull)
                Log.Warning($"The disk is full, so games can't be saved: {file}");
            isFull = true;
            throw RefusedException.DiskFull();
        }
    }

    /// <summary>SQLite reports some files that it can't make larger as errors of the disk.</summary>
    private bool IsDiskFull(SqliteException problem) =>
        problem.SqliteErrorCode is raw.SQLITE_FULL
        || (problem.SqliteErrorCode is raw.SQLITE_IOERR && FreeSpace() < LeastBytesFree);

    private long ReadFreeSpace()
    {
        try
        {
            return file is null ? long.MaxValue : new DriveInfo(Path.GetFullPath(file)).AvailableFreeSpace;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return long.MaxValue; // some drives don't tell
        }
    }

    private void Execute(string sql) => connection.Execute(sql);
}

using Microsoft.Data.Sqlite;
using SQLitePCL;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// A copy from the server's last start or orderly end, or of the last day, which takes the place of a damaged or missing database:
/// players lose what they did since, not everything. Only a database that has been checked row by row replaces the copy. A shared
/// server also keeps the last copies of earlier days, with their dates in their names.
/// </summary>
internal sealed class DatabaseCopy(string file, bool keepsOlder)
{
    private const int OlderCopies = 6;
    private const int PagesAtOnce = 256;

    private readonly string copy = $"{file}.copy";
    private readonly string unfinished = $"{file}.copy.new-{Guid.NewGuid():N}"; // a server may start while the last one still ends
    private readonly string aside = $"{file}.damaged";

    /// <summary>The newest first.</summary>
    private IEnumerable<string> Copies => Older.Prepend(copy).Where(File.Exists);

    private IEnumerable<string> Older => Find("-????-??-??").OrderDescending(StringComparer.Ordinal);

    private string[] Unfinished => Find(".new*");

    /// <summary>After this call the file can be opened, or isn't there.</summary>
    /// <exception cref="SqliteException">It can't be read at all, or another server has it.</exception>
    public SaveRecovery Secure()
    {
        if (!HasContent(file) && !Copies.Any())
            return SaveRecovery.None;
        if (Refresh())
            return SaveRecovery.None;

        var damage = File.Exists(file) ? $"{file} is damaged and now {aside}. " : "";
        PutAside(file, aside);
        if (Find("-????-??-??-journal").FirstOrDefault(journal => !File.Exists(journal[..^"-journal".Length])) is { } left)
            File.Move(left, $"{copy}-journal", overwrite: true); // the owner has renamed its copy, which is half erased
        foreach (var sound in Copies.ToArray())
        {
            SettleJournal(sound);
            if (IsSound(sound))
            {
                SafeFile.Write(file, File.ReadAllBytes(sound));
                Log.Write(
                    damage.Length > 0 ? LogLevel.Error : LogLevel.Log, // whoever wants the copy moves the file away
                    $"{damage}All players are back where they were {File.GetLastWriteTimeUtc(sound):u}."
                );
                return SaveRecovery.BackToCopy;
            }

            PutAside(sound, $"{copy}.damaged");
        }

        Log.Error($"{damage}There is no sound copy, so all players begin anew.");
        return SaveRecovery.NewGame;
    }

    /// <summary>The database must be closed.</summary>
    /// <returns>Whether it is sound; if not, the last copy stays.</returns>
    public bool Refresh()
    {
        if (!IsSound(file))
            return false;

        try
        {
            Replace(target =>
            {
                using var source = SqliteCommands.Open(file);
                source.BackupDatabase(target);
                return true;
            });
        }
        catch (Exception problem) when (problem is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{copy} can't be written, so the last one stays: {problem.Message}");
        }

        return true;
    }

    /// <summary>
    /// The same while the server writes to the database: a few pages at a time, so that nobody has to wait. What is written meanwhile
    /// comes along.
    /// </summary>
    /// <param name="source">locked for each step</param>
    /// <param name="isEnding">whether to give up</param>
    /// <exception cref="Exception">The database is damaged, or the copy can't be written. The last one stays.</exception>
    public void Refresh(SqliteConnection source, Func<bool> isEnding) =>
        Replace(
            target => TryCopy(source, target, isEnding),
            () =>
            {
                if (!IsSound(unfinished))
                    throw new InvalidDataException("The running database is damaged.");
            }
        );

    /// <param name="write">gives false if it has given up</param>
    /// <param name="check">is called when the new copy is written</param>
    private void Replace(Func<SqliteConnection, bool> write, Action? check = null)
    {
        try
        {
            Array.ForEach(Unfinished, File.Delete);
            Array.ForEach(Copies.ToArray(), SettleJournal);
            using (var target = SqliteCommands.Open(unfinished))
            {
                target.Execute("PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF"); // half a copy is of no use anyway
                if (!write(target))
                    return;
            }

            using (var written = File.Open(unfinished, FileMode.Open))
                written.Flush(flushToDisk: true);
            check?.Invoke();
            PutInPlace();
        }
        finally
        {
            File.Delete(unfinished); // where it isn't in place by now, it only takes up room
        }
    }

    private static bool TryCopy(SqliteConnection source, SqliteConnection target, Func<bool> isEnding)
    {
        using var copying = raw.sqlite3_backup_init(target.Handle, "main", source.Handle, "main");
        while (true)
        {
            lock (source)
            {
                var result = isEnding() ? raw.SQLITE_ABORT : raw.sqlite3_backup_step(copying, PagesAtOnce);
                if (result is raw.SQLITE_OK)
                    continue;

                raw.sqlite3_backup_finish(copying);
                return result is raw.SQLITE_DONE or raw.SQLITE_ABORT
                    ? result is raw.SQLITE_DONE
                    : throw new IOException($"SQLite reports error {result}.");
            }
        }
    }

    /// <summary>
    /// With its journal, SQLite undoes what a killed server has half erased. It would ruin any other copy in that one's place: the next,
    /// or an older one to which the owner goes back.
    /// </summary>
    private static void SettleJournal(string path)
    {
        if (!File.Exists($"{path}-journal"))
            return;
        if (!IsSound(path, withJournal: false))
            Erase(path, static _ => { });
        File.Delete($"{path}-journal"); // SQLite leaves one that was never complete
    }

    private void PutInPlace()
    {
        var written = File.GetLastWriteTimeUtc(copy);
        if (keepsOlder && File.Exists(copy) && written.Date != DateTime.UtcNow.Date)
            File.Move(copy, FormattableString.Invariant($"{copy}-{written:yyyy-MM-dd}"), overwrite: true);
        File.Move(unfinished, copy, overwrite: true);
        foreach (var old in Older.Skip(OlderCopies))
            File.Delete(old);
    }

    /// <summary>Deletes rows in the copies, too. A damaged one goes, since it must not keep them.</summary>
    /// <exception cref="SqliteException">One can't be written now, so the rows have to stay in all places.</exception>
    public void Erase(Action<SqliteConnection> erase)
    {
        foreach (var path in Copies.ToArray())
            Erase(path, erase);
    }

    private static void Erase(string path, Action<SqliteConnection> erase)
    {
        var written = File.GetLastWriteTimeUtc(path);
        try
        {
            using (var connection = SqliteCommands.Open(path))
            {
                connection.Execute("PRAGMA secure_delete = ON");
                Checksums.Follow(connection);
                using var change = connection.BeginTransaction();
                erase(connection);
                change.Commit();
            }

            File.SetLastWriteTimeUtc(path, written); // it is still the copy of that day
        }
        catch (SqliteException problem) when (IsDamage(problem))
        {
            Log.Warning($"Nothing can be erased in {path}, so it is deleted: {problem.Message}");
            SafeFile.Delete(path);
        }
    }

    /// <summary>Deletes the damaged files that were put aside.</summary>
    public void DeleteRemains()
    {
        foreach (var remains in (string[])[aside, $"{aside}-journal", $"{aside}-wal", $"{copy}.damaged", .. Unfinished])
            SafeFile.Delete(remains);
    }

    /// <summary>For the player, since only they can tell whether the disk will be fine again.</summary>
    public static string AdviceOnFaultyDisk(string path) =>
        $"The disk can't read or write {path} now. Start again. If that doesn't help, move the file away: then its last copy takes its place.";

    private string[] Find(string ending) =>
        Directory.GetFiles(Path.GetDirectoryName(Path.GetFullPath(file))!, $"{Path.GetFileName(copy)}{ending}");

    private static bool HasContent(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    /// <summary>
    /// SQLite also reports damage where it only couldn't read for a moment. So damage has to be found twice, with the whole file read in
    /// between.
    /// </summary>
    /// <exception cref="IOException">It can't be read now, which may pass.</exception>
    private static bool IsSound(string path, bool withJournal = true) =>
        LooksSound(path, withJournal) || (CanBeRead(path) && LooksSound(path, withJournal));

    private static bool CanBeRead(string path)
    {
        foreach (var part in new[] { path, $"{path}-wal" }.Where(File.Exists))
        {
            using var bytes = Open(part);
            try
            {
                bytes.CopyTo(Stream.Null);
            }
            catch (IOException problem)
            {
                throw new IOException(AdviceOnFaultyDisk(part), problem);
            }
        }

        return HasContent(path);
    }

    private static bool LooksSound(string path, bool withJournal)
    {
        if (!HasContent(path) || !HasKnownFormat(path))
            return false;

        try
        {
            // SQLite leaves the journal of an "immutable" file alone
            using var connection = SqliteCommands.Open(withJournal ? path : $"file:{Uri.EscapeDataString(path)}?immutable=1");
            if (withJournal && connection.Tables().Contains("players"))
                connection.Execute("BEGIN; INSERT INTO players DEFAULT VALUES; ROLLBACK"); // only this finds a damaged id counter

            return connection.Find("PRAGMA integrity_check(1)") is "ok" && Checksums.AreRight(connection);
        }
        catch (SqliteException problem) when (IsDamage(problem))
        {
            return false;
        }
    }

    private static bool IsDamage(SqliteException problem) =>
        problem.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR;

    /// <summary>With a higher "write version" in its header, SQLite reads a file without complaint and refuses every save.</summary>
    private static bool HasKnownFormat(string path)
    {
        const int WriteVersionPlace = 18;
        using var bytes = Open(path);
        bytes.Position = WriteVersionPlace;
        return bytes.ReadByte() is 1 or 2;
    }

    private static FileStream Open(string path) =>
        SafeFile.WhenFree(path, () => new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));

    private static void PutAside(string path, string place)
    {
        foreach (var part in new[] { "", "-journal", "-wal" }.Where(part => File.Exists(path + part)))
            File.Move(path + part, place + part, overwrite: true);
        File.Delete($"{path}-shm");
    }
}

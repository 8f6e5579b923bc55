using Microsoft.Data.Sqlite;
using SQLitePCL;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// A copy from the server's last start or orderly end, which takes the place of a damaged or missing database: players lose
/// what they did since, not everything. Only a database that has been checked row by row replaces the copy.
/// </summary>
internal sealed class DatabaseCopy(string file)
{
    private readonly string copy = $"{file}.copy";
    private readonly string aside = $"{file}.damaged";

    /// <summary>After this call the file can be opened, or isn't there.</summary>
    /// <exception cref="SqliteException">It can't be read at all, or another server has it.</exception>
    public SaveRecovery Secure()
    {
        if (!HasContent(file) && !File.Exists(copy))
            return SaveRecovery.None;
        if (Refresh())
            return SaveRecovery.None;

        var problem = File.Exists(file) ? $"{file} is damaged and now {aside}." : $"{file} is missing.";
        PutAside(file, aside);
        if (!IsSound(copy))
        {
            PutAside(copy, $"{copy}.damaged");
            Log.Error($"{problem} There is no sound copy, so all players begin anew.");
            return SaveRecovery.NewGame;
        }

        SafeFile.Write(file, File.ReadAllBytes(copy));
        Log.Error($"{problem} All players are back where they were {File.GetLastWriteTimeUtc(copy):u}.");
        return SaveRecovery.BackToCopy;
    }

    /// <summary>The database must be closed.</summary>
    /// <returns>Whether it is sound; if not, the last copy stays.</returns>
    public bool Refresh()
    {
        if (!IsSound(file))
            return false;

        var unfinished = $"{copy}.new";
        try
        {
            File.Delete(unfinished);
            using (var source = SqliteCommands.Open(file))
            using (var target = SqliteCommands.Open(unfinished))
                source.BackupDatabase(target);
            File.Move(unfinished, copy, overwrite: true);
        }
        catch (Exception problem) when (problem is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{copy} can't be written, so the last one stays: {problem.Message}");
        }

        return true;
    }

    /// <summary>Deletes rows in the copy, too. Where that fails the whole copy goes, since it must not keep them.</summary>
    public void Erase(Action<SqliteConnection> erase)
    {
        if (!File.Exists(copy))
            return;

        try
        {
            using var connection = SqliteCommands.Open(copy);
            connection.Execute("PRAGMA secure_delete = ON");
            Checksums.Follow(connection);
            erase(connection);
        }
        catch (SqliteException problem)
        {
            Log.Warning($"Nothing can be erased in {copy}, so it is deleted: {problem.Message}");
            SafeFile.Delete(copy);
        }
    }

    /// <summary>Deletes the damaged files that were put aside.</summary>
    public void DeleteRemains()
    {
        foreach (var remains in new[] { aside, $"{aside}-wal", $"{copy}.damaged", $"{copy}.new" })
            SafeFile.Delete(remains);
    }

    private static bool HasContent(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    private static bool IsSound(string path)
    {
        if (!HasContent(path) || !HasKnownFormat(path))
            return false;

        try
        {
            using var connection = SqliteCommands.Open(path);
            if (connection.Tables().Contains("players"))
                connection.Execute("BEGIN; INSERT INTO players DEFAULT VALUES; ROLLBACK"); // only this finds a damaged id counter

            return connection.Find("PRAGMA integrity_check(1)") is "ok" && Checksums.AreRight(connection);
        }
        catch (SqliteException problem)
            when (problem.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR)
        {
            return false;
        }
    }

    /// <summary>With a higher "write version" in its header, SQLite reads a file without complaint and refuses every save.</summary>
    private static bool HasKnownFormat(string path)
    {
        const int WriteVersionPlace = 18;
        using var bytes = SafeFile.WhenFree(path, () =>
            new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite)
        );
        bytes.Position = WriteVersionPlace;
        return bytes.ReadByte() is 1 or 2;
    }

    private static void PutAside(string path, string place)
    {
        foreach (var part in new[] { "", "-wal" }.Where(part => File.Exists(path + part)))
            File.Move(path + part, place + part, overwrite: true);
        File.Delete($"{path}-shm");
    }
}

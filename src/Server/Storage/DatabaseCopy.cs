using Microsoft.Data.Sqlite;
using SQLitePCL;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// A copy from each start, which takes the place of a damaged database: players lose what they did since, not everything.
/// </summary>
internal static class DatabaseCopy
{
    /// <summary>After this call the file can be opened, or isn't there.</summary>
    /// <exception cref="SqliteException">It can't be read at all, or another server has it.</exception>
    public static void Secure(string file)
    {
        if (!File.Exists(file))
            return;

        var copy = $"{file}.copy";
        if (new FileInfo(file).Length > 0 ? CopySound(file, copy) : !File.Exists(copy))
            return;

        var aside = $"{file}.damaged";
        foreach (var part in new[] { "", "-wal" }.Where(part => File.Exists(file + part)))
            File.Move(file + part, aside + part, overwrite: true);
        File.Delete($"{file}-shm");
        if (File.Exists(copy))
            File.Copy(copy, file);
        Log.Error(
            $"{file} is damaged and now {aside}. "
                + (
                    File.Exists(copy)
                        ? $"All players are back where they were {File.GetLastWriteTimeUtc(copy):u}."
                        : "There is no copy, so all players begin anew."
                )
        );
    }

    /// <returns>Whether the file is sound.</returns>
    private static bool CopySound(string file, string copy)
    {
        try
        {
            using var connection = Open(file);
            if (connection.Find("PRAGMA quick_check(1)") is not "ok")
                return false;

            Copy(connection, copy);
            return true;
        }
        catch (SqliteException problem) when (problem.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB)
        {
            return false;
        }
    }

    private static void Copy(SqliteConnection connection, string copy)
    {
        var unfinished = $"{copy}.new";
        try
        {
            File.Delete(unfinished);
            using (var target = Open(unfinished))
                connection.BackupDatabase(target);
            File.Move(unfinished, copy, overwrite: true);
        }
        catch (Exception problem) when (problem is SqliteException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{copy} can't be written, so the last one stays: {problem.Message}");
        }
    }

    private static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString()
        );
        connection.Open();
        return connection;
    }
}

using System.Buffers.Binary;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>
/// Notices a changed byte in a value, which SQLite's own checks don't. Each table has the sum of its rows' hashes, which
/// triggers update in the transaction that changes the rows, so that code which writes needn't know of it.
/// </summary>
/// <remarks>After editing a database by hand, drop its table "checksums": the next start then believes what it finds.</remarks>
internal static class Checksums
{
    private const long Mask = (1L << 48) - 1;

    /// <summary>Keeps the sums of all tables up to date while the connection is open. Call it again after adding a table.</summary>
    public static void Follow(SqliteConnection connection)
    {
        AddHashFunction(connection);
        connection.Execute("PRAGMA recursive_triggers = ON"); // a row that is replaced counts as deleted
        connection.Execute(
            "CREATE TABLE IF NOT EXISTS checksums (name TEXT PRIMARY KEY, columns TEXT NOT NULL, sum INTEGER NOT NULL) WITHOUT ROWID"
        );
        foreach (var table in connection.Tables().Except(["checksums"], StringComparer.OrdinalIgnoreCase))
        {
            var columns = string.Join(',', connection.ColumnsOf(table));
            if (connection.Find("SELECT columns FROM checksums WHERE name = $1", table) as string != columns)
                connection.Execute(
                    "INSERT OR REPLACE INTO checksums VALUES ($1, $2, $3)",
                    table,
                    columns,
                    Sum(connection, table, columns)
                );

            var (added, removed) = (HashOf("new", columns), HashOf("old", columns));
            AddTrigger(connection, table, "INSERT", $"+ {added}");
            AddTrigger(connection, table, "DELETE", $"- {removed}");
            AddTrigger(connection, table, "UPDATE", $"+ {added} - {removed}");
        }
    }

    /// <summary>Changes with every row of the table.</summary>
    public static long Of(SqliteConnection connection, string table) =>
        (long)connection.Find("SELECT sum FROM checksums WHERE name = $1", table)!;

    /// <summary>A database from before there were sums has none that could be wrong.</summary>
    /// <exception cref="SqliteException">A table or a column is gone.</exception>
    public static bool AreRight(SqliteConnection connection)
    {
        if (!connection.Tables().Contains("checksums", StringComparer.OrdinalIgnoreCase))
            return true;

        AddHashFunction(connection);
        return connection
            .Select(
                row => (Table: $"{row[0]}", Columns: $"{row[1]}", Sum: row[2]),
                "SELECT name, columns, sum FROM checksums WHERE name <> 'events'" // older servers had that table; it is gone since
            )
            .TrueForAll(kept => kept.Sum is long sum && sum == Sum(connection, kept.Table, kept.Columns));
    }

    private static long Sum(SqliteConnection connection, string table, string columns) =>
        connection
            .Select(row => row.GetInt64(0), $"SELECT {HashOf("kept", columns)} FROM {Quoted(table)} AS kept")
            .Aggregate(0L, static (sum, hash) => (sum + hash) & Mask);

    private static void AddTrigger(SqliteConnection connection, string table, string change, string difference) =>
        connection.Execute(
            $"""
            DROP TRIGGER IF EXISTS temp.{Quoted($"sum {table} {change}")};
            CREATE TEMP TRIGGER {Quoted($"sum {table} {change}")} AFTER {change} ON main.{Quoted(table)}
            BEGIN UPDATE checksums SET sum = (sum {difference}) & {Mask} WHERE name = '{table.Replace("'", "''")}'; END
            """
        );

    private static string HashOf(string row, string columns) =>
        $"row_hash({string.Join(", ", columns.Split(',').Select(column => $"{row}.{Quoted(column)}"))})";

    private static string Quoted(string name) => SqliteCommands.Quoted(name);

    private static void AddHashFunction(SqliteConnection connection) =>
        connection.CreateFunction("row_hash", Hash, isDeterministic: true);

    private static long Hash(object?[] values)
    {
        var row = string.Join('\0', values.Select(TextOf));
        return BinaryPrimitives.ReadInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes(row))) & Mask;
    }

    private static string TextOf(object? value) =>
        value switch
        {
            string text => $"'{text}",
            byte[] bytes => $"x{Convert.ToHexString(bytes)}",
            _ => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "",
        };
}

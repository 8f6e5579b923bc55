using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>Statements with their values as $1, $2…</summary>
internal static class SqliteCommands
{
    /// <summary>A server that is just ending lets go of its file within this time. Nobody else has it for a while only.</summary>
    private const int LongestWaitForFile = 5;

    public static SqliteConnection Open(string file)
    {
        var connection = new SqliteConnection(
            new SqliteConnectionStringBuilder
            {
                DataSource = file,
                Pooling = false,
                DefaultTimeout = LongestWaitForFile,
            }.ToString()
        );
        connection.Open();
        return connection;
    }

    /// <summary>The name of a table or a column as part of a statement.</summary>
    public static string Quoted(string name) => $"\"{name.Replace("\"", "\"\"")}\"";

    public static List<string> Tables(this SqliteConnection connection) =>
        connection.Select(
            row => row.GetString(0),
            "SELECT name FROM sqlite_schema WHERE type = 'table' AND name NOT LIKE 'sqlite%'"
        );

    public static List<string> ColumnsOf(this SqliteConnection connection, string table) =>
        connection.Select(row => row.GetString(0), "SELECT name FROM pragma_table_info($1)", table);

    public static int Execute(this SqliteConnection connection, string sql, params object[] values)
    {
        using var command = connection.Prepare(sql, values);
        return command.ExecuteNonQuery();
    }

    /// <summary>Runs one statement for many rows. It is compiled once, which with its triggers costs more than running it.</summary>
    public static void ExecuteForEach(this SqliteConnection connection, string sql, IEnumerable<object[]> rows)
    {
        using var command = connection.Prepare(sql, []);
        foreach (var values in rows)
        {
            command.SetValues(values);
            command.ExecuteNonQuery();
        }
    }

    /// <summary>The first value of the first row; null without one.</summary>
    public static object? Find(this SqliteConnection connection, string sql, params object[] values)
    {
        using var command = connection.Prepare(sql, values);
        return command.ExecuteScalar();
    }

    public static List<T> Select<T>(
        this SqliteConnection connection,
        Func<SqliteDataReader, T> read,
        string sql,
        params object[] values
    )
    {
        using var command = connection.Prepare(sql, values);
        using var rows = command.ExecuteReader();
        var found = new List<T>();
        while (rows.Read())
            found.Add(read(rows));
        return found;
    }

    private static SqliteCommand Prepare(this SqliteConnection connection, string sql, object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        command.SetValues(values);
        return command;
    }

    private static void SetValues(this SqliteCommand command, object[] values)
    {
        command.Parameters.Clear();
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i]);
    }
}

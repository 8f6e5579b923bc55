using Microsoft.Data.Sqlite;

namespace Vantor.Server;

/// <summary>Statements with their values as $1, $2…</summary>
internal static class SqliteCommands
{
    public static int Execute(this SqliteConnection connection, string sql, params object[] values)
    {
        using var command = connection.Prepare(sql, values);
        return command.ExecuteNonQuery();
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
        for (var i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}

using System.Globalization;
using System.Text.Json;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Microsoft.Data.Sqlite;
using Tessaro.Services.Trackwell;

namespace Vantor.Server;

/// <summary>
/// Keeps the events that games report, each once: a game that got no answer sends a batch again. Saves come first: events are taken
/// one batch at a time, the oldest make room for the newest, and on a disk that is nearly full nothing is added.
/// </summary>
internal sealed class AnalyticsSink(Database database, string secret, Uploads uploads)
{
    private const int KeptEvents = 100_000;
    private const long KeptBytes = 64 << 20;

    /// <summary>Many times what a game sends at once. Larger ones take a great deal of memory to read.</summary>
    private const int LargestBatch = 1 << 20;

    /// <summary>Deleting takes time and room, too, so a mountain of old events goes bit by bit.</summary>
    private const int MostDeletedAtOnce = 500;

    /// <summary>Letters. The longest events of a game, stack traces and pieces of its state, take a fraction of it.</summary>
    private const int LongestEvent = 64 << 10;

    /// <summary>Events of a deleted player, which the game may still have had in its cache, are dropped.</summary>
    private const string Insert = """
        INSERT INTO events (signature, event, uid) SELECT $1, $2, $3
        WHERE $3 = 0 OR EXISTS (SELECT uid FROM players WHERE uid = $3) ON CONFLICT DO NOTHING
        """;

    private readonly SemaphoreSlim turn = new(1);

    /// <summary>Null while it has to be counted.</summary>
    private long? bytes;

    public void Map(IEndpointRouteBuilder server) =>
        server.MapPost("/api/events/logBatchEvent", async (HttpRequest call) =>
            database.HasRoom()
                ? await uploads.Receive(call.HttpContext, turn, batch => Answer(call, batch))
                : Results.StatusCode(StatusCodes.Status503ServiceUnavailable) // the game sends them again later
        );

    private async Task<IResult> Answer(HttpRequest call, byte[] batch)
    {
        if (batch.Length > LargestBatch)
            return Results.Json(new { authentication = true, success = false });

        call.Body = new MemoryStream(batch);
        return await ReadForm(call) is { } form ? Answer(form) : Results.BadRequest();
    }

    private IResult Answer(IFormCollection form)
    {
        var isGenuine = IsSigned(form.ToDictionary(field => field.Key, field => field.Value.ToString()));
        return Results.Json(new { authentication = isGenuine, success = isGenuine && Keep(form["events"].ToString()) });
    }

    private static async Task<IFormCollection?> ReadForm(HttpRequest call)
    {
        try
        {
            return call.HasFormContentType ? await call.ReadFormAsync(call.HttpContext.RequestAborted) : null;
        }
        catch (Exception fault)
            when (fault is InvalidDataException or NotSupportedException or (IOException and not BadHttpRequestException))
        {
            return null;
        }
    }

    private bool Keep(string batch)
    {
        try
        {
            var events = (JsonSerializer.Deserialize<Dictionary<string, string>?[]>(batch) ?? [])
                .OfType<Dictionary<string, string>>()
                .Where(IsSigned)
                .Select(entry => (Signature: entry["signature"], Text: JsonSerializer.Serialize(entry), Player: PlayerOf(entry)))
                .Where(entry => entry.Text.Length <= LongestEvent)
                .ToArray();
            database.Write(connection =>
            {
                foreach (var entry in events)
                    connection.Execute(Insert, entry.Signature, entry.Text, entry.Player);
                MakeRoom(connection, events.Sum(entry => entry.Text.Length));
            });
            return true;
        }
        catch (Exception problem) when (problem is JsonException or RefusedException)
        {
            bytes = null;
            return false;
        }
    }

    private void MakeRoom(SqliteConnection connection, int added)
    {
        connection.Execute("DELETE FROM events WHERE number <= (SELECT max(number) FROM events) - $1", KeptEvents);
        bytes = bytes is { } known ? known + added : Sum("events");
        if (bytes <= KeptBytes)
            return;

        var oldest = $"(SELECT * FROM events ORDER BY number LIMIT {MostDeletedAtOnce})";
        bytes -= Sum(oldest);
        connection.Execute($"DELETE FROM events WHERE number IN (SELECT number FROM {oldest})");

        long Sum(string rows) => (long)connection.Find($"SELECT coalesce(sum(octet_length(event)), 0) FROM {rows}")!;
    }

    /// <returns>0 for an event from before the sign-in.</returns>
    private static int PlayerOf(Dictionary<string, string> entry)
    {
        try
        {
            var user = JsonElement.Parse(entry.GetValueOrDefault("user") ?? "{}");
            return user.TryGetProperty("id", out var id) && int.TryParse(id.ToString(), CultureInfo.InvariantCulture, out var uid)
                ? uid
                : 0;
        }
        catch (Exception problem) when (problem is JsonException or InvalidOperationException)
        {
            return 0;
        }
    }

    private bool IsSigned(Dictionary<string, string> fields)
    {
        var signed = fields
            .Where(field => field.Key != "signature")
            .ToDictionary(field => field.Key, field => (object)field.Value);
        return fields.GetValueOrDefault("signature") == HMACAuthenticator.CreateSignature(signed, secret);
    }
}

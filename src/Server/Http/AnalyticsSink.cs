using System.Globalization;
using System.Text.Json;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Tessaro.Services.Trackwell;

namespace Vantor.Server;

/// <summary>Keeps the events that games report, each once: a game that got no answer sends a batch again.</summary>
internal static class AnalyticsSink
{
    private const int KeptEvents = 100_000;

    /// <summary>Letters. The longest events of a game, stack traces and pieces of its state, take a fraction of it.</summary>
    private const int LongestEvent = 64 << 10;

    /// <summary>Events of a deleted player, which the game may still have had in its cache, are dropped.</summary>
    private const string Insert = """
        INSERT INTO events (signature, event, uid) SELECT $1, $2, $3
        WHERE $3 = 0 OR EXISTS (SELECT uid FROM players WHERE uid = $3) ON CONFLICT DO NOTHING
        """;

    public static void MapAnalytics(this IEndpointRouteBuilder server, Database database, string secret)
    {
        server.MapPost("/api/events/logBatchEvent", async (HttpRequest call) =>
        {
            if (await ReadForm(call) is not { } form)
                return Results.BadRequest();

            var isGenuine = IsSigned(form.ToDictionary(field => field.Key, field => field.Value.ToString()), secret);
            return Results.Json(
                new { authentication = isGenuine, success = isGenuine && Keep(form["events"].ToString(), database, secret) }
            );
        });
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

    private static bool Keep(string events, Database database, string secret)
    {
        try
        {
            var received = JsonSerializer.Deserialize<Dictionary<string, string>?[]>(events) ?? [];
            database.Write(connection =>
            {
                foreach (var entry in received.OfType<Dictionary<string, string>>().Where(entry => IsSigned(entry, secret)))
                {
                    if (JsonSerializer.Serialize(entry) is { Length: <= LongestEvent } text)
                        connection.Execute(Insert, entry["signature"], text, PlayerOf(entry));
                }

                connection.Execute("DELETE FROM events WHERE number <= (SELECT max(number) FROM events) - $1", KeptEvents);
            });
            return true;
        }
        catch (Exception problem) when (problem is JsonException or RefusedException)
        {
            return false;
        }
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

    private static bool IsSigned(Dictionary<string, string> fields, string secret)
    {
        var signed = fields
            .Where(field => field.Key != "signature")
            .ToDictionary(field => field.Key, field => (object)field.Value);
        return fields.GetValueOrDefault("signature") == HMACAuthenticator.CreateSignature(signed, secret);
    }
}

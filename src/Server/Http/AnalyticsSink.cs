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

    public static void MapAnalytics(this IEndpointRouteBuilder server, Database database, string secret)
    {
        server.MapPost("/api/events/logBatchEvent", async (HttpContext call) =>
        {
            if (!call.Request.HasFormContentType)
                return Results.BadRequest();

            var form = await call.Request.ReadFormAsync(call.RequestAborted);
            var isGenuine = IsSigned(form.ToDictionary(field => field.Key, field => field.Value.ToString()), secret, out _);
            return Results.Json(
                new { authentication = isGenuine, success = isGenuine && Keep(form["events"].ToString(), database, secret) }
            );
        });
    }

    private static bool Keep(string events, Database database, string secret)
    {
        try
        {
            var received = JsonSerializer.Deserialize<Dictionary<string, string>[]>(events)!;
            database.Write(connection =>
            {
                foreach (var entry in received)
                {
                    if (!IsSigned(entry, secret, out var signature))
                        continue;

                    connection.Execute(
                        "INSERT INTO events (signature, event) VALUES ($1, $2) ON CONFLICT DO NOTHING",
                        signature,
                        JsonSerializer.Serialize(entry)
                    );
                }

                connection.Execute("DELETE FROM events WHERE number <= (SELECT max(number) FROM events) - $1", KeptEvents);
            });
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static bool IsSigned(Dictionary<string, string> fields, string secret, out string signature)
    {
        signature = fields.GetValueOrDefault("signature", "");
        var signed = fields
            .Where(field => field.Key != "signature")
            .ToDictionary(field => field.Key, field => (object)field.Value);
        return signature == HMACAuthenticator.CreateSignature(signed, secret);
    }
}

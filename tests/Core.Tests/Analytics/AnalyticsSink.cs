using System.Text.Json;
using System.Web;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Tessaro.Core.Tests;

/// <summary>The service's side: checks every signature and keeps each event once.</summary>
internal sealed class AnalyticsSink(string secret)
{
    private readonly HashSet<string> known = [];

    /// <summary>The "name" of each event, or else its kind, in the order of its first arrival.</summary>
    public List<string> Received { get; } = [];

    public List<int> BatchSizes { get; } = [];

    public int Repeated { get; private set; }

    public Dictionary<string, string> Last { get; private set; } = [];

    /// <summary>What was wrong with a batch. Thrown, it would only look like a bad connection to the sender.</summary>
    public List<Exception> Faults { get; } = [];

    public void Take(HttpRequest request)
    {
        if (Record.Exception(() => Read(request)) is { } fault)
            Faults.Add(fault);
    }

    private void Read(HttpRequest request)
    {
        var form = HttpUtility.ParseQueryString(System.Text.Encoding.UTF8.GetString(request.Upload!.Bytes));
        Check(form.AllKeys.ToDictionary(key => key!, key => form[key]!));

        var events = JsonSerializer.Deserialize<List<Dictionary<string, string>>>(form["events"]!)!;
        BatchSizes.Add(events.Count);
        foreach (var entry in events)
        {
            Check(new Dictionary<string, string>(entry));
            Last = entry;
            if (known.Add(entry["signature"]))
                Received.Add(entry.GetValueOrDefault("name") ?? entry["event"]);
            else
                Repeated++;
        }
    }

    private void Check(Dictionary<string, string> fields)
    {
        Assert.True(fields.Remove("signature", out var signature));
        Assert.Equal(
            HMACAuthenticator.CreateSignature(fields.ToDictionary(entry => entry.Key, entry => (object)entry.Value), secret),
            signature
        );
    }
}

using System.Text;
using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>An honest player is never corrected or refused: either means that game and server disagree about a rule.</summary>
internal sealed class ReplyCheck(Faults faults)
{
    private const int Ok = 200;
    private const int FirstErrorStatus = 400;

    /// <summary>Parts of save keys.</summary>
    public List<string> ExpectedCorrections { get; } = [];

    /// <summary>Parts of call paths.</summary>
    public List<string> ExpectedRefusals { get; } = [];

    public void Run(string path, HttpReply reply, bool isFile)
    {
        var answer = isFile || reply.Status != Ok ? null : JsonNode.Parse(reply.Body);
        var isRefused = answer is null ? reply.Status >= FirstErrorStatus : (int?)answer["success"] != 1;
        if (isRefused && !ExpectedRefusals.Exists(path.Contains))
            faults.Add($"The server refused {path}: {Encoding.UTF8.GetString(reply.Body)}");

        if (answer?["results"] is JsonObject results)
            CheckBatch(results);
    }

    private void CheckBatch(JsonObject results)
    {
        foreach (var (key, correction) in results["overflow"] as JsonObject ?? [])
        {
            if (!ExpectedCorrections.Exists(key.Contains))
                faults.Add($"The server corrected {key}: {correction!.ToJsonString()}");
        }

        if ((bool?)results["isOutOfSync"] == true && !ExpectedCorrections.Contains(""))
            faults.Add("The server says that the game is out of sync: a level, a goal or the season differs from its own.");
    }
}

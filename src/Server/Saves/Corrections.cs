using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Works out by how much the game has to move its numbers to have those of the server.</summary>
/// <param name="waiting">what the server wants to move with the next batch, by save key</param>
internal sealed class Corrections(Notes waiting, PlayerState state)
{
    private const string Delta = "delta";

    /// <summary>The rounding error of half a million. Smaller amounts come to the same whole number on both sides.</summary>
    private const double LeastErrorThatShows = 5e-4;

    private const string AmountEnding = SavedDataUtilities.SEPARATOR + CurrencySavedData.AMOUNT;

    public void Add(string key, double delta, int? goalIndex)
    {
        var earlier = waiting[key] is { } text ? (double)JsonNode.Parse(text)![Delta]! : 0;
        var correction = new JsonObject { [Delta] = earlier + delta };
        if (goalIndex is { } index)
            correction["goalIndex"] = index;
        waiting[key] = correction.ToJsonString();
    }

    /// <summary>A correction for each amount in which the game differs from the server.</summary>
    public JsonObject Compare(SentState sent, string contentId, Rounding rounding)
    {
        var told = new JsonObject();
        foreach (var (key, text) in sent.Values)
        {
            if (
                !key.EndsWith(AmountEnding, StringComparison.Ordinal)
                || PlayerState.IsOfAnotherContent(key, contentId)
                || state[key] == text
            )
                continue;

            if (Settle(key, PlayerState.ToNumber(text), rounding) is { } delta)
                told[key] = new JsonObject { [Delta] = delta };
        }

        return told;
    }

    /// <summary>Moves the numbers that wait for it, and adds them to what the game is told.</summary>
    public void ApplyWaiting(JsonObject told)
    {
        foreach (var (key, text) in waiting.Texts)
        {
            var correction = JsonNode.Parse(text)!;
            var delta = (double)correction[Delta]!;
            state.Add(key, delta);
            correction[Delta] = delta + ((double?)told[key]?[Delta] ?? 0);
            told[key] = correction;
        }

        waiting.Clear();
    }

    /// <returns>Null when the difference is only rounding.</returns>
    private double? Settle(string key, double sent, Rounding rounding)
    {
        var expected = state.ReadNumber(key);
        var missing = expected - sent;
        rounding.Note(key, expected);
        var error = rounding.ErrorOf(key);

        // The game cuts the fraction off what it sends, so 999,999.99999 against our million arrives as one less.
        var isCutOff = error >= LeastErrorThatShows && missing >= 0 && missing <= 1 + error;
        if (!isCutOff && !rounding.Explains(key, missing))
            return Amounts.Finite(missing);

        // Large amounts follow the game within their rounding, or the errors of many batches would add up.
        if (error >= 1)
            state[key] = VantorGameSave.FormatVantorDoubleSave(Math.Max(0, sent));
        return null;
    }
}

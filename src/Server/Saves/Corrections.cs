using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Works out by how much the game has to move its numbers to have those of the server.</summary>
internal sealed class Corrections(PlayerState state, Rounding rounding)
{
    /// <summary>The rounding error of half a million. Smaller amounts come to the same whole number on both sides.</summary>
    private const double LeastErrorThatShows = 5e-4;

    private const string AmountEnding = SavedDataUtilities.SEPARATOR + CurrencySavedData.AMOUNT;

    /// <summary>A correction for each amount in which the game differs from the server.</summary>
    public JsonObject Compare(SentState sent, string contentId)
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

            if (Settle(key, PlayerState.ToNumber(text)) is { } delta)
                told[key] = new JsonObject { ["delta"] = delta };
        }

        return told;
    }

    /// <returns>Null when the difference is only rounding.</returns>
    private double? Settle(string key, double sent)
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

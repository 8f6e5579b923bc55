/*
 * Turns the corrections object of a save reply into typed records, each for a currency or for a
 * goal field. Read walks the entries, TryReadDelta gets the amount, and Of decides from the dotted
 * save key what the amount belongs to. Read is lazy, so parsing and logging happen only while a
 * caller enumerates, and again with each new enumeration.
 */
using System.Globalization;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

public delegate void OnServerCurrencyCorrectionHandler(string id, double delta);

public delegate void OnServerGoalCorrectionHandler(string id, int slotIndex, int goalIndex, double value);

/// <summary>By how much the game server moves one number of the player's state, and which one.</summary>
internal sealed record ServerCorrection(
    double Delta,
    string? CurrencyId = null,
    string? GoalField = null,
    int SlotIndex = 0,
    int GoalIndex = 0
)
{
    private const string Currency = "Currency";

    /// <summary>
    /// The corrections of a save reply, by save key. A delta that can't be read is logged and left out; an entry that is no
    /// object ends the reply's corrections.
    /// </summary>
    public static IEnumerable<ServerCorrection> Read(JsonElement corrections)
    {
        if (!corrections.TryGetObject(out var entries))
            yield break;

        foreach (var (key, entry) in entries)
        {
            if (entry.ValueKind != JsonValueKind.Object)
                yield break;
            // Amounts below 1 either way are dropped: 0.4 is skipped, -1 passes. The finite check
            // is needed because a text such as "NaN" or "Infinity" parses successfully.
            if (
                TryReadDelta(key, entry, out var delta)
                && Math.Abs(delta) >= 1
                && double.IsFinite(delta)
                && Of(key, delta, entry) is { } correction
            )
                yield return correction;
        }
    }

    /// <summary>
    /// A currency part wins over a goal field, and the last match in the key counts:
    /// "x.CurrencyA.y" gives the id "CurrencyA". A key with neither gives null, which Read skips
    /// without a log.
    /// </summary>
    private static ServerCorrection? Of(string key, double delta, JsonElement entry)
    {
        var parts = key.Split('.');
        if (Array.FindLast(parts, part => part.StartsWith(Currency, StringComparison.Ordinal)) is { } currencyId)
            return new(delta, CurrencyId: currencyId);

        foreach (var field in new[] { SeasonSavedData.GOAL_PROGRESSION, SeasonSavedData.GOAL_TARGET_PROGRESSION })
            if (Array.LastIndexOf(parts, field) is var place and >= 0)
                return new(delta, GoalField: field, SlotIndex: ReadSlot(parts, place), GoalIndex: ReadGoalIndex(key, entry));

        return null;
    }

    /// <summary>
    /// Takes a JSON number or a numeric text, so 2.5 and "2.5" give the same delta in every
    /// culture. A missing delta fails silently; a wrong type or unreadable text is logged.
    /// </summary>
    private static bool TryReadDelta(string key, JsonElement entry, out double delta)
    {
        delta = 0;
        if (!entry.TryGetProperty("delta", out var value))
            return false;
        if (value.ValueKind == JsonValueKind.Number)
            return value.TryGetDouble(out delta);

        if (value.ValueKind != JsonValueKind.String)
            Log.Error($"Correction to delta of key {key} did not support JsonType {value.ValueKind} for double conversion");
        else if (double.TryParse(value.GetString(), CultureInfo.InvariantCulture, out delta))
            return true;
        else
            Log.Error($"Correction to delta of key {key} could not convert string {value.GetString()} to double");

        return false;
    }

    /// <summary>
    /// The index comes from the entry, not from the key. Without one it is 0, silently; an
    /// unreadable one is logged and also gives 0.
    /// </summary>
    private static int ReadGoalIndex(string key, JsonElement entry)
    {
        if (!entry.TryGetProperty("goalIndex", out var value))
            return 0;
        if (value.TryGetNatural(out var index))
            return (int)index;

        Log.Error($"Correction to goalIndex of key {key} did not support JsonType {value.ValueKind} for string conversion");
        return 0;
    }

    private static int ReadSlot(string[] parts, int fieldPlace)
    {
        // The slot is the part right after the field, so a key that ends with the field has none
        // and gives -1.
        if (fieldPlace + 1 >= parts.Length)
        {
            Log.Error($"Invalid slot index returned when attempting to apply correction to {parts[fieldPlace]}");
            return -1;
        }

        if (int.TryParse(parts[fieldPlace + 1], CultureInfo.InvariantCulture, out var slot))
            return slot;

        Log.Error($"Slot index of {parts[fieldPlace + 1]} was not parseable as an int");
        return 0;
    }
}

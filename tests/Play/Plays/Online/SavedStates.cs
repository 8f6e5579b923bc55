using System.Globalization;
using System.Text.Json;

namespace Vantor.Play;

/// <summary>Compares a player's state as a game or a server holds it: a text for each save key.</summary>
internal static class SavedStates
{
    public static Dictionary<string, string> Of(Loader game)
    {
        game.Services.userData.ForceSave();
        return JsonSerializer.Deserialize<Dictionary<string, string>>(game.Services.userData.GetUserDeltaData().userDeltaJson)!;
    }

    /// <param name="holder">Completes "… has another state".</param>
    public static void RequireSame(
        IReadOnlyDictionary<string, string> left,
        IReadOnlyDictionary<string, string> found,
        string holder
    )
    {
        if (Differences(left, found) is { Length: > 0 } changes)
            throw new PlayFailedException($"{holder} has another state: {string.Join("; ", changes)}");
    }

    public static string[] Differences(IReadOnlyDictionary<string, string> left, IReadOnlyDictionary<string, string> found) =>
        [
            .. left
                .Keys.Union(found.Keys)
                .Order(StringComparer.Ordinal)
                .Where(key => !IsRecomputed(key) && !IsSame(key, left.GetValueOrDefault(key), found.GetValueOrDefault(key)))
                .Select(key => $"{key} was {left.GetValueOrDefault(key)} and is {found.GetValueOrDefault(key)}"),
        ];

    private static bool IsSame(string key, string? left, string? found) =>
        string.Equals(left, found, StringComparison.OrdinalIgnoreCase) // "True" and "true"
        || (
            IsSum(key)
            && double.TryParse(left, CultureInfo.InvariantCulture, out var one)
            && double.TryParse(found, CultureInfo.InvariantCulture, out var other)
            && IsSameSum(one, other)
        );

    private static bool IsSum(string key) =>
        key.EndsWith(".amount", StringComparison.Ordinal) || key.Contains("progression.", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// The game sends amounts without their fraction, and the server adds up in other portions: in large sums, a hair's difference
    /// can show as a whole unit.
    /// </summary>
    private static bool IsSameSum(double one, double other)
    {
        const double LargeSum = 500_000;
        var difference = Math.Abs(one - other);
        return difference < 1 || (Math.Abs(one) >= LargeSum && difference <= Math.Max(1, Math.Abs(one) * 1e-9));
    }

    /// <summary>By every sign-in, or when the schemes are made: the server makes them for each batch, the game only at its start.</summary>
    private static bool IsRecomputed(string key) =>
        key is "uid" or "sessionKey" or "isNew" or "contentId"
        || (key.Contains("VantorScheme") && key.Split('.')[^1] is "payoutPerSecond" or "isUnlocked");
}

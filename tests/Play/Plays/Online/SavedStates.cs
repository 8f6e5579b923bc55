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
        var changes = left
            .Keys.Union(found.Keys)
            .Order(StringComparer.Ordinal)
            .Where(key => !IsRecomputed(key) && !IsSame(left.GetValueOrDefault(key), found.GetValueOrDefault(key)))
            .Select(key => $"{key} was {left.GetValueOrDefault(key)} and is {found.GetValueOrDefault(key)}")
            .ToArray();
        if (changes.Length > 0)
            throw new PlayFailedException($"{holder} has another state: {string.Join("; ", changes)}");
    }

    /// <summary>The game sends whole amounts, and the server adds up in other portions.</summary>
    private static bool IsSame(string? left, string? found) =>
        left == found
        || (
            double.TryParse(left, CultureInfo.InvariantCulture, out var one)
            && double.TryParse(found, CultureInfo.InvariantCulture, out var other)
            && Math.Abs(one - other) < Math.Max(1, Math.Abs(one) * 1e-9)
        );

    /// <summary>By every sign-in, or when the schemes are made.</summary>
    private static bool IsRecomputed(string key) =>
        key is "uid" or "sessionKey" or "isNew" or "contentId"
        || (key.Contains("VantorScheme") && key.Split('.')[^1] is "payoutPerSecond" or "isUnlocked");
}

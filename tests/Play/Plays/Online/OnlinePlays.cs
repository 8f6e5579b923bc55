using System.Globalization;
using System.Text.Json;

namespace Vantor.Play;

public static class OnlinePlays
{
    [Play("Plays, closes everything, starts again: all is as it was, for the player and for the server")]
    public static void Restart(Player player)
    {
        using var server = new OwnServer(player.Stage);
        var game = new LongGame(player.Stage, server.Connect());
        for (var visit = 1; visit <= 3; visit++)
        {
            game.Play(game.Time + TimeSpan.FromMinutes(2));
            var left = StateOf(game);
            game.Close();
            server.End();
            Compare(left, server.ReadState(), "the server");

            server.Start();
            game = new LongGame(player.Stage, server.Connect());
            Compare(left, StateOf(game), "the game");
        }

        game.Dispose();
    }

    [Play("A bad connection: what can be repaired isn't noticed, and what can't costs nothing that was saved")]
    public static void BadConnection(Player player)
    {
        const string Busy = """{"status":"pending"}""";
        player.ExpectError("didn't take a batch");
        player.ExpectError("has to start again");
        using var game = new FaultyConnectionGame(player.Stage);

        foreach (
            var trouble in new Func<FaultyTransport, FaultyTransport>[]
            {
                line => line.Cut(),
                line => line.LoseAnswer(),
                line => line.LoseAnswer().Cut().LoseAnswer(),
                line => line.Delay(3),
                line => line.Delay(12),
                line => line.Delay(12).Delay(12),
                line => line.Reply(Busy).Reply(Busy),
                line => line.Delay(12).Reply(Busy).Cut(),
            }
        )
            game.PlayThrough(trouble);

        game.FailBy(line => line.Cut().Cut().Cut().Cut(), BackendResponseError.NetworkError);
        game.FailBy(line => line.LoseAnswer().LoseAnswer().LoseAnswer().LoseAnswer(), BackendResponseError.NetworkError);
        game.FailBy(line => line.Delay(90).Delay(90).Delay(90).Delay(90), BackendResponseError.NetworkTimeout);
        foreach (
            var error in Enum.GetValues<BackendResponseError>()
                .Where(error => BackendErrorTexts.Read(BackendErrorTexts.TextOf(error)) == error)
        )
            game.FailBy(line => line.Reply($$"""{"success":0,"error":"{{BackendErrorTexts.TextOf(error)}}"}"""), error);
    }

    private static Dictionary<string, string> StateOf(LongGame game)
    {
        game.Session.Services.userData.ForceSave();
        return JsonSerializer.Deserialize<Dictionary<string, string>>(
            game.Session.Services.userData.GetUserDeltaData().userDeltaJson
        )!;
    }

    /// <summary>Game and server tell each other whole amounts.</summary>
    private static bool IsSame(string? left, string? found) =>
        left == found
        || (
            double.TryParse(left, CultureInfo.InvariantCulture, out var one)
            && double.TryParse(found, CultureInfo.InvariantCulture, out var other)
            && Math.Truncate(one) == Math.Truncate(other)
        );

    /// <summary>By every sign-in, or when the schemes are made.</summary>
    private static bool IsRecomputed(string key) =>
        key is "uid" or "sessionKey" or "isNew" or "contentId"
        || (key.Contains("VantorScheme") && key.Split('.')[^1] is "payoutPerSecond" or "isUnlocked");

    private static void Compare(Dictionary<string, string> left, Dictionary<string, string> found, string where)
    {
        var changes = left
            .Keys.Union(found.Keys)
            .Order(StringComparer.Ordinal)
            .Where(key => !IsRecomputed(key) && !IsSame(left.GetValueOrDefault(key), found.GetValueOrDefault(key)))
            .Select(key => $"{key} was {left.GetValueOrDefault(key)} and is {found.GetValueOrDefault(key)}")
            .ToArray();
        if (changes.Length > 0)
            throw new PlayFailedException($"After the restart {where} has another state: {string.Join("; ", changes)}");
    }
}

namespace Vantor.Server.Tests;

/// <summary>What the server promises to the features that register with it.</summary>
public sealed class FeatureRegistryTests
{
    [Fact]
    public void A_feature_s_rows_are_written_with_the_batch_or_not_at_all_and_go_with_their_player()
    {
        using var game = new ChangedGame();
        var server = game.Server.Features;
        server.AddTables("CREATE TABLE IF NOT EXISTS visits (uid INTEGER, cash REAL)");
        server.BatchRepeated += model =>
        {
            var cash = model.Currencies.GetCurrencyAmount("Currency1");
            model.Player.Write(database => database.Execute("INSERT INTO visits VALUES ($1, $2)", model.Player.Uid, cash));
        };
        game.Begin("VantorContent1");

        game.Do("Buy");
        game.Send("refused", game.Actions("Customers 1, BeginContent, Fly"), "{}");
        game.Call("service/resetUser", []);
        Assert.Equal([90], Rows());

        server.Database.Erase(1);
        Assert.Empty(Rows());

        List<double> Rows() =>
            server.Database.Read(database => database.Select(row => row.GetDouble(0), "SELECT cash FROM visits"));
    }

    [Fact]
    public void A_content_that_starts_over_leaves_the_other_as_it_is()
    {
        using var game = new ChangedGame();
        foreach (var contentId in new[] { "VantorContent1", "VantorContent2" })
        {
            game.Begin(contentId);
            game.Do("Buy");
        }

        game.Server.Features.BeforeContentBegins += (player, contentId, now) => player.StartOver(contentId);
        var fresh = game.Begin("VantorContent2");
        Assert.Equal(
            (null, 1),
            (fresh["VantorContent2.VantorScheme1.progression"], (int)fresh["VantorContent2.Currency101.amount"]!)
        );
        Assert.Equal("1", game["VantorContent1.VantorScheme1.progression"]);
    }

    [Theory]
    [InlineData("lastVisit")]
    [InlineData("VantorContent1.lastVisit")]
    [InlineData("VantorContent1.lastVisit.0")]
    public void What_a_feature_keeps_is_not_taken_from_the_game(string key)
    {
        using var game = new ChangedGame();
        game.Server.Features.KeptFields.Add("lastVisit");
        game.Begin("VantorContent1");
        game.Do([], $$"""{"{{key}}":"9"}""");
        Assert.Null(game[key]);
    }

    [Fact]
    public void An_addition_reaches_only_the_reply_that_it_is_for()
    {
        using var game = new ChangedGame();
        game.Server.Features.Calls.AddToReply(SignInCalls.Path, (reply, player, now) => reply["rank"] = player.Uid);
        Assert.Null(game.Call("service/getServerTime", [])["rank"]);
        Assert.Equal(1, (int)game.Call(SignInCalls.Path, [])["rank"]!);
    }
}

namespace Vantor.Play;

public static class PacingPlay
{
    [Play("The first round of a player who buys crates and cards in the store: how long each season takes")]
    public static void Pacing(Player player)
    {
        using var game = LongGame.Start(player, Saves.BeforeFire, writesJournal: false);
        game.Shops = true;
        game.Burn();
        while (game.SeasonNumber <= 8)
        {
            var (season, began) = (game.SeasonNumber, game.Time);
            game.PlaySeason();
            var days = (game.Time - began).TotalDays;
            Console.WriteLine($"Season {season}: {days:0.0} days");
            Assert.InRange(days, 0.5, 5);
        }
    }
}

namespace Vantor.Play;

public static class WholeGamePlay
{
    /// <summary><c>--times</c> is the season at whose start the play ends; 9 is the first of the second round.</summary>
    [Play("A new player, by taps alone, from the terms through the tutorial and the seasons, with store, videos and fair")]
    public static void WholeGame(Player player)
    {
        (player.ReadsStory, player.SeesOffers) = (true, true);
        player.Start(Saves.New);
        var regular = new Regular(player);
        while (regular.SeasonNumber < player.Times)
        {
            regular.PlaySeason();
            player.Shot($"season-{regular.SeasonNumber}");
            Console.WriteLine($"Season {regular.SeasonNumber} begins after {regular.Time.TotalDays:0.00} days.");
        }

        Console.WriteLine(string.Join(", ", regular.Deeds.Select(deed => $"{deed.Key}: {deed.Value}")));
    }
}

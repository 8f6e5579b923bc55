namespace Vantor.Play;

public static class SeasonPlays
{
    /// <summary>This player clicks in no time. <see cref="UnhurriedPlays.Unhurried"/> has the pace of a person.</summary>
    [Play("A sensible player's first season, deed by deed, until the fire")]
    public static void FirstSeason(Player player)
    {
        using var game = LongGame.Start(player, Saves.New, writesJournal: true);
        game.PlaySeason();
        Require(
            game.Time > TimeSpan.FromMinutes(8) && game.Time < TimeSpan.FromMinutes(25),
            $"The first season took {game.Time}."
        );
    }

    [Play("Three seasons of a player who looks in four times a day, with the server that the program starts")]
    public static void ThreeSeasons(Player player)
    {
        using var server = new OwnServer(player.Stage);
        player.CheckReplies();
        using var game = new LongGame(player.Stage, server.Connect());
        for (var season = 0; season < 3; season++)
            game.PlaySeason();
        Require(
            game.Session.Episode!.seasonData.id == "Episode4",
            $"After three seasons comes {game.Session.Episode.seasonData.id}."
        );
    }

    [Play("What the schemes earn while nobody looks: for hours, days, a year")]
    public static void AwayFor(Player player)
    {
        using var game = LongGame.Start(player, Saves.New);
        game.Play(TimeSpan.FromMinutes(10));
        foreach (var hours in new[] { 1, 8, 24, 24 * 30, 24 * 365 })
        {
            var (before, income) = (game.Cash, game.Income);
            game.LeaveFor(TimeSpan.FromHours(hours));

            var earned = (game.Cash - before) / (income * hours * 3600);
            Require(earned is > 0.99 and < 1.01, $"In {hours} hours the schemes earned {earned:P1} of what they make.");
        }
    }

    private static void Require(bool holds, string otherwise)
    {
        if (!holds)
            throw new PlayFailedException(otherwise);
    }
}

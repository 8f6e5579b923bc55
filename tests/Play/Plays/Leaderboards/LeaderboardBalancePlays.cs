namespace Vantor.Play;

public static class LeaderboardBalancePlays
{
    [Play(
        "The sensible player ends the fair in the upper third of the lowest tier and rises, but would win nothing in the highest"
    )]
    public static void LeaderboardWeek(Player player)
    {
        using var game = LongGame.Start(player, Saves.InEvent);
        game.Session.Services.actionManager.SetVerifyInterval(120);
        var round = player.FairRound();
        game.PlayOnSchedule(round.End - Player.StartTime - TimeSpan.FromMinutes(1));
        game.Close();
        var boards = game.Server.Game.Features.Leaderboards!;
        game.Server.WithPlayer(record =>
        {
            var standing = boards.StandingOf(record, round.End.AddHours(1));
            var highest = boards.Content.Tiers[^1];
            var placeAtTheTop = boards.Look(round, highest, round.End, board =>
                board.PositionOf(new(record.Uid, standing.Score))
            );
            Assert.InRange(standing.Result!.Position, 3, boards.Content.Tiers[0].Size / 3);
            Assert.Equal("Bronze_II", standing.Result.NextTier);
            Assert.InRange(placeAtTheTop, highest.Size / 2, highest.Size);
        });
    }
}

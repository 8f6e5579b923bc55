namespace Vantor.Play;

public static class FreeCratePlay
{
    private const int Openings = 12;

    [Play("The cash in the free crate is half an hour of the player's income, and the server agrees")]
    public static void FreeCrateCash(Player player)
    {
        using var game = LongGame.Start(player, Saves.New);
        game.Play(TimeSpan.FromMinutes(10));
        var cashFinds = 0;
        for (var opening = 0; opening < Openings; opening++)
        {
            game.LeaveFor(TimeSpan.FromHours(4));
            var before = game.Cash;
            new SensiblePlayer(game.Session).OpenFreeCrate();
            var (found, after) = (game.Cash - before, game.Cash);
            if (found == 0)
                continue;

            cashFinds++;
            Assert.Equal(1, found / (game.Income * 1800), tolerance: 0.01);
            game.LeaveFor(TimeSpan.Zero);
            Assert.Equal(1, game.Cash / after, tolerance: 1e-6);
        }

        Assert.NotEqual(0, cashFinds);
    }
}

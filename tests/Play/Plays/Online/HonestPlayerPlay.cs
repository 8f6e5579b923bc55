namespace Vantor.Play;

public static class HonestPlayerPlay
{
    [Play(
        "Three seasons with late and lost replies, a changed clock, sleep and restarts, for each of --times seeds: no correction"
    )]
    public static void HonestPlayer(Player player)
    {
        player.ExpectError("Device Clock discrepency"); // the game notices a changed clock, and may load again
        var failures = new List<string>();
        for (var seed = 1; seed <= player.Times; seed++)
        {
            using var game = new RoughGame(player.NewStage(), seed, hasOwnServer: seed % 2 == 1);
            try
            {
                game.Play(seasons: 3);
                game.CompareWithServer();
                Console.WriteLine(game.Summary);
            }
            catch (PlayFailedException failure)
            {
                failures.Add($"{game.LastMishaps}{Environment.NewLine}{failure.Message}");
            }
        }

        if (failures.Count > 0)
            throw new PlayFailedException(string.Join(Environment.NewLine, failures));
    }
}

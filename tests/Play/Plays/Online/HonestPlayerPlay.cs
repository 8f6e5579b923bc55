namespace Vantor.Play;

public static class HonestPlayerPlay
{
    [Play("Three seasons with late and lost replies, a changed clock, sleep and restarts, for each of --times seeds: no correction")]
    public static void HonestPlayer(Player player)
    {
        player.ExpectError("Device Clock discrepency"); // the game notices a changed clock, and may load again
        for (var seed = 1; seed <= player.Times; seed++)
        {
            using var game = new RoughGame(player.NewStage(), seed, hasOwnServer: seed % 2 == 1);
            game.Play(seasons: 3);
            game.CompareWithServer();
            Console.WriteLine(game.Summary);
        }
    }
}

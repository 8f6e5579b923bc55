/*
 * Plays whole games on rough connections and demands that they end in agreement with the server.
 * Both plays differ only in the roughness that they pass to PlaySeeds, which runs one game per
 * seed. A failed seed doesn't stop the run: its mishaps and message are collected, and all
 * failures are thrown together at the end.
 */
namespace Vantor.Play;

public static class HonestPlayerPlay
{
    [Play(
        "Three seasons with late and lost replies, a changed clock, sleep and restarts, for each of --times seeds: no correction"
    )]
    public static void HonestPlayer(Player player) => PlaySeeds(player, Roughness.Everyday);

    [Play("The same on a far worse connection, with a sleep every few seconds, for --times seeds after --seed")]
    public static void RestlessLaptop(Player player) => PlaySeeds(player, Roughness.Restless);

    private static void PlaySeeds(Player player, Roughness roughness)
    {
        player.ExpectError("Device Clock discrepency"); // the game notices a changed clock, and may load again
        var failures = new List<string>();
        foreach (var seed in Enumerable.Range(player.Seed + 1, player.Times))
        {
            // With a Seed of 0 and 3 Times the seeds are 1, 2 and 3, and the odd ones, 1 and 3,
            // get a server of their own.
            using var game = new RoughGame(player.NewStage(), seed, hasOwnServer: seed % 2 == 1, roughness);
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

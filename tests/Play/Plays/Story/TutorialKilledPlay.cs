namespace Vantor.Play;

public static class TutorialKilledPlay
{
    [Play("At every step of the tutorial the game is killed and started again")]
    public static void TutorialInterruptedKilled(Player player) =>
        Interruptions.PlayThrough(player, () => player.KillAndRestart());
}

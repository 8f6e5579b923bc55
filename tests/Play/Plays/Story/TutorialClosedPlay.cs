namespace Vantor.Play;

public static class TutorialClosedPlay
{
    [Play("At every step of the tutorial the game is closed in order and started again")]
    public static void TutorialInterruptedClosed(Player player) =>
        Interruptions.PlayThrough(player, () => player.CloseAndRestart());
}

namespace Vantor.Play;

public static partial class Saves
{
    /// <summary>Five minutes inside the fair, which opened an hour ago. The alley is in its third season.</summary>
    public static Save InEvent { get; } = new(nameof(InEvent), () => Season3, EnterFair);

    private static void EnterFair(LongGame game)
    {
        Fair.EnterNextRound(game);
        game.PlayFor(TimeSpan.FromMinutes(5));
    }
}

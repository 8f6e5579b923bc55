namespace Vantor.Server;

/// <summary>A contestant whom the computer plays. Its score is a function of the time.</summary>
internal sealed class Rival(string name, string avatar, double finalScore, Random dice)
{
    /// <summary>Rivals look in a few times a day, and their scores rise only then.</summary>
    private const int FewestVisits = 20;
    private const int MostVisits = 90;

    /// <summary>Tickets come faster in the first days, as they do for players.</summary>
    private const double QuickestStart = 0.6;
    private const double SlowestStart = 0.95;

    private readonly double pace = double.Lerp(QuickestStart, SlowestStart, dice.NextDouble());
    private readonly int visits = dice.Next(FewestVisits, MostVisits);
    private readonly double firstVisit = dice.NextDouble();

    public string Name => name;

    /// <summary>Relative to the server's address.</summary>
    public string AvatarUrl => $"{LeaderboardContent.AvatarFolder}/{avatar}.png";

    /// <summary>The same dice for the same text, also after a restart, which a string's own hash doesn't promise.</summary>
    public static Random DiceFor(string text) => new(text.Aggregate(0, (seed, letter) => unchecked(seed * 31 + letter)));

    public long ScoreAt(double shareGone) =>
        (long)(finalScore * Math.Pow(Math.Floor(shareGone * visits + firstVisit) / visits, pace));
}

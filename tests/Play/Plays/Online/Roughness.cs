namespace Vantor.Play;

/// <summary>How badly a <see cref="RoughGame"/> is treated.</summary>
/// <param name="TroubledShare">The share of calls that are lost or late, or whose replies are.</param>
/// <param name="Mishaps">One is picked at random, so a mishap that is listed twice happens twice as often.</param>
internal sealed record Roughness(double TroubledShare, int SecondsBetweenMishaps, TimeSpan LongestMishap, Mishap[] Mishaps)
{
    public static Roughness Everyday { get; } = new(0.25, 90, TimeSpan.FromHours(8), Enum.GetValues<Mishap>());

    /// <summary>The lid is shut again before the server has confirmed the last sleep.</summary>
    public static Roughness Restless { get; } =
        new(
            2 / 3.0,
            5,
            TimeSpan.FromHours(1),
            [
                Mishap.Asleep,
                Mishap.Asleep,
                Mishap.MinimisedAndAsleep,
                Mishap.MinimisedAndAsleep,
                Mishap.MinimisedAndAsleep,
                Mishap.Minimised,
                Mishap.Killed,
            ]
        );
}

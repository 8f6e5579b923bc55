/*
 * Makes up fighters with a random name, class and attack. The player is drawn in Load before the
 * callback, and each NextEnemy draws anew.
 */
using Tessaro.Engine;

namespace Vantor.Play.Examples;

internal sealed class RandomFighters : Component, IFighterProvider
{
    public string[] Names { get; init; } = ["Mott", "Rafka", "Old Sock"];

    public (int Least, int Most) Attack { get; init; } = (1, 9);

    public Fighter Player { get; private set; } = null!;

    public void Load(Action onLoaded)
    {
        Player = NextEnemy();
        onLoaded();
    }

    /// <summary>
    /// The upper bound of Next is exclusive, so Most + 1 lets Most itself occur. Names must not be
    /// empty.
    /// </summary>
    public Fighter NextEnemy() =>
        new()
        {
            title = Any(Names),
            kind = Any(Enum.GetValues<FighterClass>()),
            attack = Random.Shared.Next(Attack.Least, Attack.Most + 1),
        };

    private static T Any<T>(T[] choices) => choices[Random.Shared.Next(choices.Length)];
}

/*
 * Supplies a player and enemies behind one interface, either from an authored asset or made up at
 * random. Callers use Load first and read the fighters in its callback, as the random provider has
 * no player before that.
 */
using Tessaro.Engine;

namespace Vantor.Play.Examples;

internal interface IFighterProvider
{
    Fighter Player { get; }

    void Load(Action onLoaded);

    Fighter NextEnemy();
}

/// <summary>Fighters out of a file; the enemies take turns.</summary>
[Authored]
internal sealed class FighterAsset : DataAsset, IFighterProvider
{
    [Authored("enemy")]
    private List<Fighter> enemies = [];
    private int next;

    [Authored("player")]
    public Fighter Player { get; private set; } = null!;

    public void Load(Action onLoaded) => onLoaded();

    /// <summary>
    /// With three enemies the indexes run 0, 1, 2, 0; an empty list makes the remainder throw.
    /// </summary>
    public Fighter NextEnemy() => enemies[next++ % enemies.Count];
}

internal sealed class RandomFighters : Component, IFighterProvider
{
    public string[] Names { get; init; } = ["Mott", "Rafka", "Old Sock"];

    public (int Least, int Most) Attack { get; init; } = (1, 9);

    public Fighter Player { get; private set; } = null!;

    public void Load(Action onLoaded)
    {
        // The player is drawn like an enemy, and before the callback, which may read it at once.
        Player = NextEnemy();
        onLoaded();
    }

    /// <summary>
    /// Next leaves out its upper bound, hence Most + 1: (1, 9) gives 1 to 9, and (3, 3) only 3.
    /// </summary>
    public Fighter NextEnemy() =>
        new()
        {
            title = Any(Names),
            kind = Any(Enum.GetValues<FighterClass>()),
            attack = Random.Shared.Next(Attack.Least, Attack.Most + 1),
        };

    /// <summary>
    /// Needs at least one choice, as there is no element 0 to return from an empty array.
    /// </summary>
    private static T Any<T>(T[] choices) => choices[Random.Shared.Next(choices.Length)];
}

[Authored]
internal sealed class Fighter
{
    [Authored]
    public string title = "";

    [Authored]
    public FighterClass kind;

    [Authored]
    public int attack;
}

internal enum FighterClass
{
    Knight,
    Assassin,
    Thief,
}

/*
 * Decides a fight either by comparing attacks or in the player's favour whatever they are.
 */
namespace Vantor.Play.Examples;

internal interface ICombatResolver
{
    FightResult Resolve(Fighter player, Fighter enemy);
}

internal sealed class ComparingResolver : ICombatResolver
{
    public FightResult Resolve(Fighter player, Fighter enemy) => (FightResult)Math.Sign(player.attack - enemy.attack);
}

internal sealed class AlwaysWinResolver : ICombatResolver
{
    public FightResult Resolve(Fighter player, Fighter enemy) => FightResult.Player;
}

/// <summary>Who has won.</summary>
internal enum FightResult
{
    /// <summary>
    /// Draw follows as 0 and Player as 1, the signs that ComparingResolver casts, so the order must
    /// stay.
    /// </summary>
    Enemy = -1,
    Draw,
    Player,
}

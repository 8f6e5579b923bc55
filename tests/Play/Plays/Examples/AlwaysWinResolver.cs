/*
 * Decides each fight for the player, without looking at either fighter's attack.
 */
namespace Vantor.Play.Examples;

internal sealed class AlwaysWinResolver : ICombatResolver
{
    public FightResult Resolve(Fighter player, Fighter enemy) => FightResult.Player;
}

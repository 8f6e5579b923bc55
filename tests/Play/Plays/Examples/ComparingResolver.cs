/*
 * Casts the sign of the attack difference: 3 against 5 gives -1, Enemy.
 */
namespace Vantor.Play.Examples;

internal sealed class ComparingResolver : ICombatResolver
{
    public FightResult Resolve(Fighter player, Fighter enemy) => (FightResult)Math.Sign(player.attack - enemy.attack);
}

/*
 * Lets a fight be decided by a rule that its view does not know.
 */
namespace Vantor.Play.Examples;

internal interface ICombatResolver
{
    FightResult Resolve(Fighter player, Fighter enemy);
}

/*
 * Shows the player, the current enemy and the result, and lets two buttons fight or bring the next
 * enemy. Begin expects fighters that are already loaded.
 */
using Tessaro.Engine;

namespace Vantor.Play.Examples;

internal sealed class FightView : Component
{
    [Authored]
    private Label player = null!;

    [Authored]
    private Label enemy = null!;

    [Authored]
    private Label result = null!;

    [Authored]
    private TzoButton fight = null!;

    [Authored]
    private TzoButton next = null!;
    private Fighter opponent = null!;

    public void Begin(IFighterProvider fighters, ICombatResolver resolver)
    {
        player.Text = Describe(fighters.Player);
        Meet(fighters.NextEnemy());
        // Reads opponent at the tap, so the fight is with the enemy last met. Begin should run
        // once per view, as each call adds further handlers.
        fight.onClick += () => result.Text = $"Result: {resolver.Resolve(fighters.Player, opponent)}";
        next.onClick += () => Meet(fighters.NextEnemy());
    }

    private static string Describe(Fighter fighter) => $"Name: {fighter.title}\nClass: {fighter.kind}\nAtq: {fighter.attack}";

    private void Meet(Fighter fighter)
    {
        opponent = fighter;
        enemy.Text = Describe(fighter);
        // A result left standing would seem to belong to the new enemy.
        result.Text = "";
    }
}

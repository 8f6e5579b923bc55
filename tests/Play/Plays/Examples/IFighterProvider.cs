/*
 * Gives a fight its player and enemies, to be read once Load has called back.
 */
namespace Vantor.Play.Examples;

internal interface IFighterProvider
{
    Fighter Player { get; }

    void Load(Action onLoaded);

    Fighter NextEnemy();
}

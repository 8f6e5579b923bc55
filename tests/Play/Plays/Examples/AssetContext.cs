/*
 * Wires a fight to the fighters of a given asset and to a resolver that compares attacks, in a new
 * container for each Bind.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play.Examples;

internal sealed class AssetContext(FighterAsset fighters) : Component, IContext
{
    public DependencyContainer Bind()
    {
        var container = new DependencyContainer();
        container.Bind<IFighterProvider>(fighters);
        container.Bind<ICombatResolver>(new ComparingResolver());
        return container;
    }
}

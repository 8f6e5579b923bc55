/*
 * Starts a fight by asking the context on the loader's object for a container, and the container
 * for the fighters. The view begins when Load calls back, with a resolver from the same container.
 * The contexts differ in their source: one is given an asset, the other looks for a provider on
 * its own object and can let the player always win.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play.Examples;

/// <summary>Knows only interfaces: the context on its object decides what stands behind them.</summary>
internal sealed class FightLoader(FightView view) : Component
{
    protected override void OnStart()
    {
        var container = Object.Get<IContext>()!.Bind();
        var fighters = container.Resolve<IFighterProvider>();
        // Begin reads Player at once, and RandomFighters has none before Load, so the view has to
        // wait for the callback.
        fighters.Load(() => view.Begin(fighters, container.Resolve<ICombatResolver>()));
    }
}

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

/// <summary>Takes the fighters from a component on its own object.</summary>
internal sealed class ComponentContext(bool alwaysWins) : Component, IContext
{
    public DependencyContainer Bind()
    {
        var container = new DependencyContainer();
        container.Bind<IFighterProvider>(Object.Get<IFighterProvider>());
        container.Bind<ICombatResolver>(alwaysWins ? new AlwaysWinResolver() : new ComparingResolver());
        return container;
    }
}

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
        fighters.Load(() => view.Begin(fighters, container.Resolve<ICombatResolver>()));
    }
}

using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play.Examples;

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

/*
 * Creates the bottom bar for the screen controller and keeps it in step with the season and the
 * screen. LoadNavBar must run first, since the other methods use navBar, which is null until then.
 * The bar belongs to contentLifetime, but its presses are followed only for seasonLifetime.
 */
namespace Vantor;

/// <summary>The bar at the bottom.</summary>
public sealed partial class ScreenController
{
    public NavBarView navBar { get; private set; } = null!;

    partial void LoadNavBar()
    {
        var bar = navBar = contentLifetime.AddView<NavBarView>(
            services.viewManager,
            services.viewDataManager.Get<NavBarViewData>()
        );
        bar.Init(services);
        bar.UpdateForScreen(ScreenId.Scheme);
        contentLifetime.Layer(services.layerManager, bar.layerableElements, hudElementsLayer);
        contentLifetime.Layer(services.layerManager, bar.layerableText, hudTextLayer);
        bars.Add(bar.Object);
        // Undoes the Add above when the content ends.
        contentLifetime.OnEnd(() => bars.Remove(bar.Object));
    }

    partial void ShowNavBarSeason()
    {
        navBar.LoadSeason(content);
        seasonLifetime.Follow(navBar, nameof(navBar.onScreenButtonPress), ShowScreen);
    }

    partial void UpdateNavBar(ScreenId screenId) => navBar.UpdateForScreen(screenId);
}

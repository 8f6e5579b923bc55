namespace Vantor;

/// <summary>The bar at the bottom.</summary>
public sealed partial class ScreenController
{
    public NavBarView navBar { get; private set; } = null!;

    private void LoadNavBar()
    {
        var bar = navBar = contentLifetime.AddView<NavBarView>(services);
        bar.Init(services);
        bar.UpdateForScreen(ScreenId.Scheme);
        PlaceBar(bar);
    }

    private void ShowNavBarSeason()
    {
        navBar.LoadSeason(content);
        seasonLifetime.Follow(navBar, nameof(navBar.onScreenButtonPress), ShowScreen);
    }

    private void UpdateNavBar(ScreenId screenId) => navBar.UpdateForScreen(screenId);
}

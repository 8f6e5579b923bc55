namespace Vantor;

/// <summary>The bar at the bottom.</summary>
public sealed partial class ScreenController
{
    public INavBarView navBar => plainBars;
}

using Tessaro.Engine;

namespace Vantor;

/// <summary>The bar at the bottom.</summary>
public sealed partial class ScreenController
{
    public NavBarView navBar { get; private set; } = null!;

    /// <summary>While it loads, the title lies on it, and a click beside a dialog was not meant for what is beneath.</summary>
    private bool IsGameInSight => isContentShown && !isCovered();

    private void LoadNavBar()
    {
        var bar = navBar = contentLifetime.AddView<NavBarView>(services);
        bar.Init(services);
        bar.UpdateForScreen(ScreenId.Scheme);
        PlaceBar(bar);
        contentLifetime.Follow(services.dialogManager, nameof(DialogManager.onClosedFromOutside), ClickTab);
        contentLifetime.Follow(services.dialogManager, nameof(DialogManager.onClickedUnseen), ClickThrough);
    }

    /// <summary>Does what a click was aimed at that has met a dialog instead. A price needs a click of its own.</summary>
    public void ClickThrough(SceneObject beneath)
    {
        if (navBar.FindTab(beneath) is not null)
            ClickTab(beneath);
        else if (IsGameInSight && beneath.GetAbove<TzoButton>() is { spends: false, isEnabled: true } button)
            button.InvokeClick();
    }

    private void ClickTab(SceneObject beneath)
    {
        if (IsGameInSight)
            navBar.ClickThrough(beneath);
    }

    private void ShowNavBarSeason()
    {
        navBar.LoadSeason(content);
        seasonLifetime.Follow(navBar, nameof(navBar.onScreenButtonPress), HandleTabPress);
    }

    /// <summary>While the store's tab promises something free, it leads there.</summary>
    private void HandleTabPress(ScreenId screenId)
    {
        if (screenId is ScreenId.Store && currentScreen != ScreenId.Store && HasFreeCrate)
            GoToFreeCrate();
        else
            ShowScreen(screenId);
    }

    private void UpdateNavBar(ScreenId screenId) => navBar.UpdateForScreen(screenId);
}

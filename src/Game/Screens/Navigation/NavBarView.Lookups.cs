/*
 * Leads from a screen id or a tutorial's button name to a part of the bar: the tab itself, the
 * layerable to lift, or the transform to point at. Home stands for ScreenId.Scheme, and Max, which
 * has no screen, leads to maxButton. What isn't found throws instead of giving null.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The buttons of the navigation bar, as tutorial steps name them.</summary>
public enum LayerableButton
{
    Home = 0,
    SchemeCards = 1,
    GangCards = 2,
    /// <summary>
    /// The values skip 3, so they can't serve as indexes. A field that is never set means Home,
    /// which is 0.
    /// </summary>
    Store = 4,
    Max = 5,
}

/// <summary>What the tutorial points at, clicks and lifts.</summary>
public sealed partial class NavBarView
{
    /// <summary>
    /// These sets are authored apart from navButtons, so a new tab needs its own set here and a
    /// case in each switch below.
    /// </summary>
    [Authored]
    private LayerableComponentSet layerableHomeButton = new();

    [Authored]
    private LayerableComponentSet layerableSchemeCardsButton = new();

    [Authored]
    private LayerableComponentSet layerableGangCardsButton = new();

    [Authored]
    private LayerableComponentSet layerableStoreButton = new();

    [Authored]
    private LayerableComponentSet layerableMaxButton = new();

    /// <summary>
    /// Takes the first tab with this id. Screens without a tab throw, so ToggleScreenButtonOn
    /// checks that one exists before it selects.
    /// </summary>
    public NavButton GetButtonByScreenId(ScreenId screenId) =>
        Array.Find(navButtons, button => button.screenId == screenId)
        ?? throw new InvalidOperationException($"Failed to find a NavButton with ScreenId: {screenId}");

    /// <summary>
    /// Knows three screens only. ScreenId.Scheme throws here; its layerable is reached through
    /// LayerableButton.Home.
    /// </summary>
    public ILayerable GetButtonLayerableByScreenId(ScreenId screenId) =>
        screenId switch
        {
            ScreenId.SchemeCards => layerableSchemeCardsButton,
            ScreenId.GangCards => layerableGangCardsButton,
            ScreenId.Store => layerableStoreButton,
            _ => throw new ArgumentException($"Failed to find an ILayerable for NavButton with ScreenId: {screenId}"),
        };

    public ILayerable GetButtonLayerableByName(LayerableButton button)
    {
        // Only this set is sorted, at each request and before it is handed out.
        if (button is LayerableButton.Max)
            layerableMaxButton.SortComponents();

        return button switch
        {
            LayerableButton.Home => layerableHomeButton,
            LayerableButton.SchemeCards => layerableSchemeCardsButton,
            LayerableButton.GangCards => layerableGangCardsButton,
            LayerableButton.Store => layerableStoreButton,
            LayerableButton.Max => layerableMaxButton,
            _ => throw new ArgumentException($"Failed to find an ILayerable for NavButton with name: {button}"),
        };
    }

    /// <summary>
    /// Tabs are looked up by screen, so a known name whose tab is missing throws
    /// InvalidOperationException, while an undefined value such as 3 throws ArgumentException.
    /// </summary>
    public Transform GetButtonTransformByName(LayerableButton button) =>
        button switch
        {
            LayerableButton.Home => GetButtonByScreenId(ScreenId.Scheme).Transform,
            LayerableButton.SchemeCards => GetButtonByScreenId(ScreenId.SchemeCards).Transform,
            LayerableButton.GangCards => GetButtonByScreenId(ScreenId.GangCards).Transform,
            LayerableButton.Store => GetButtonByScreenId(ScreenId.Store).Transform,
            LayerableButton.Max => maxButton.Transform,
            _ => throw new ArgumentException($"Failed to find an Transform for Button with name: {button}"),
        };
}

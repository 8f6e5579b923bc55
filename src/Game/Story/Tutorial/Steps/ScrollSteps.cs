using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Scrolls a screen's list to an entry.</summary>
public abstract class FtueScrollActionBase : FtueActionBase
{
    /// <summary>In seconds. It limits the wait, because a scroll that another one replaces never reports its end.</summary>
    private const float LongestScroll = 3;

    private const float OneFrame = 0.01f;

    [Authored]
    private bool waitUntilScrollCompletes = true;

    [Authored]
    private AutoScrollAlignment alignment = AutoScrollAlignment.TargetVisible;

    [Authored]
    private bool lockScrollAtStart = true;

    [Authored]
    private bool unlockAfterScroll = true;

    private float? seconds;

    protected AutoScrollParameters Parameters => new(alignment, lockScrollAtStart, unlockAfterScroll) { Seconds = seconds };

    protected sealed override IEnumerator Run()
    {
        seconds = null;
        var size = Stage.Current.Get<Screen>().Size;
        if (waitUntilScrollCompletes)
            yield return ScrollAndWait();
        else
            Scroll(() => { });

        Shown.Run(KeepInSight(size));
    }

    protected abstract void Scroll(Action onScrollComplete);

    private IEnumerator ScrollAndWait()
    {
        var isThere = false;
        Scroll(() => isThere = true);
        for (var waited = 0f; !isThere && waited < LongestScroll; waited += WatchedSeconds)
            yield return null;
    }

    /// <summary>
    /// Another size of the window may push the entry out, also while the list scrolls to it, and during a lesson the player can't
    /// scroll after it.
    /// </summary>
    /// <param name="size">The window's when the last scroll began.</param>
    private IEnumerator KeepInSight(Vector2 size)
    {
        seconds = OneFrame; // a click on an entry that is still behind the bar below the list would lead to another screen
        var (window, shownScreen) = (Stage.Current.Get<Screen>(), screens.currentScreen);
        while (screens.currentScreen == shownScreen)
        {
            var isSame = window.Size == size;
            size = window.Size;
            yield return isSame ? null : ScrollAndWait();
        }
    }
}

[Authored]
public sealed class FtueScrollToCard : FtueScrollActionBase
{
    [Authored]
    private string cardId = null!;

    [Authored]
    private bool switchToCardScreen = true;

    [Authored]
    private bool requireSwitchingScreenManually = true;

    protected override void Scroll(Action onScrollComplete) =>
        screens.ScrollToCard(cardId, switchToCardScreen, requireSwitchingScreenManually, Parameters, onScrollComplete);
}

[Authored]
public sealed class FtueScrollToScheme : FtueScrollActionBase
{
    [Authored]
    private string schemeId = null!;

    [Authored]
    private bool switchToHomeScreen = true;

    protected override void Scroll(Action onScrollComplete) =>
        screens.ScrollToScheme(schemeId, switchToHomeScreen, Parameters, onScrollComplete);
}

[Authored]
public sealed class FtueScrollToStoreProduct : FtueScrollActionBase
{
    [Authored]
    private string productId = null!;

    [Authored]
    private bool switchToStoreScreen = true;

    protected override void Scroll(Action onScrollComplete) =>
        screens.ScrollToStoreItem(productId, switchToStoreScreen, Parameters, onScrollComplete);
}

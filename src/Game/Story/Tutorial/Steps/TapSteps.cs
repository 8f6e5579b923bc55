using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Waits for a click on one button, and lets no other click through meanwhile.</summary>
public abstract class FtueTapButtonActionBase : FtueTargetedActionBase
{
    /// <summary>A button that can't be clicked for so many seconds ends the lesson.</summary>
    private const float LongestOutOfReach = 5;

    [Authored]
    private TapMode tapMode;

    [Authored]
    private bool preventDragging = true;

    public enum TapMode
    {
        UserMustTap = 0,
        CodeExecutesTap = 1,
    }

    /// <summary>The player's click only leads to the next step; the button doesn't get it.</summary>
    protected virtual bool KeepsTap => false;

    /// <summary>What the button is a part of. A click there counts, too.</summary>
    protected virtual Transform? Surroundings => null;

    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        var button = targetElement.RequireButton("FtueTapButtonAction");
        sequence.DestroyPersistentInputBlocker();
        if (tapMode is TapMode.CodeExecutesTap)
        {
            button.InvokeClick();
            yield break;
        }

        var isTapped = false;
        Listen(button, () => isTapped = true);
        var outOfReach = 0f;
        while (!isTapped)
        {
            if (outOfReach > LongestOutOfReach)
            {
                Log.Warning($"{GetType().Name} gives up, because {targetElement.Object.Name} can't be clicked.");
                sequence.EndSequence();
            }

            yield return null;
            if (CanBeTapped(button))
                outOfReach = 0;
            else if (!services.IsGameCovered()) // an error, say, goes away again
                outOfReach += WatchedSeconds;
        }
    }

    private void Listen(TzoButton button, Action onTap)
    {
        Stage.Current.Get<QuickClicks>().EndRow(); // who reads on with quick clicks may take the lit button at once
        var cover = AddCover();
        if (KeepsTap)
        {
            cover.onClick += pointer =>
            {
                if (button.Transform.Contains(pointer.WorldPosition))
                    onTap();
            };
            return;
        }

        if (Surroundings is { } surroundings)
        {
            cover.onClick += pointer =>
            {
                if (surroundings.Contains(pointer.WorldPosition))
                    button.InvokeClick();
            };
        }

        var (scene, preventedDrags) = (plotpoint.advanceButton, button.preventDragEvents);
        (cover.opening, scene.opening, button.preventDragEvents) = (button.Transform, button.Transform, preventDragging);
        running.OnEnd(() => (scene.opening, button.preventDragEvents) = (null, preventedDrags));
        running.Follow(button, nameof(button.onClick), onTap);
    }

    private CoverTapArea AddCover()
    {
        var cover = new SceneObject("tutorialCover", plotpoint.Object).Add<CoverTapArea>();
        (cover.Transform.AnchorMin, cover.Transform.AnchorMax) = (Vector2.Zero, Vector2.One);
        cover.Transform.SizeDelta = plotpoint.advanceButton.Transform.SizeDelta; // schemes beside the game are covered, too
        cover.Object.Add<OverSides>();
        cover.Layer = LayerOr(UsualLayer, LayerNames.TutorialTop);
        running.OnEnd(cover.Object.Destroy);
        return cover;
    }

    private bool CanBeTapped(TzoButton button) =>
        button is { IsRunning: true, isEnabled: true }
        && button.Stage.Get<Screen>().View.Contains(button.Bounds.Centre)
        && (KeepsTap || button.isInReach);
}

[Authored]
public sealed class FtueTapAscendButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() => Find<SeasonBarView>("FtueTapAscendButtonAction could not find a Season bar view");

    protected override bool KeepsTap => true;
}

[Authored]
public sealed class FtueTapAscendConfirmButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() =>
        Find<DumpsterFirePromptDialog>("FtueTapAscendConfirmButtonActioncould not find a DumpsterFirePromptDialog");
}

[Authored]
public sealed class FtueTapCardScreenCardAction : FtueTapButtonActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override IView GetTargetView() =>
        FtueUtility.FindCardInCollections(currencyId, services.viewManager)
        ?? throw new KeyNotFoundException("FtueTapCardScreenCardAction could not find a Card view");
}

[Authored]
public sealed class FtueTapContinueButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() =>
        Find<FtueNewCardsDialog>("FtueTapContinueButtonActioncould not find a FtueNewCardsDialog");
}

[Authored]
public sealed class FtueTapCurrencyBarButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() =>
        Find<CurrencyBarView>("FtueTapCurrencyBarButtonAction could not find a CurrencyBarView");
}

[Authored]
public sealed class FtueTapDialogButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() => FindDialog();
}

[Authored]
public sealed class FtueTapGachaNotificationButtonAction : FtueTapButtonActionBase
{
    protected override Transform Surroundings => screens.navBar.GetButtonByScreenId(ScreenId.Store).Transform;

    protected override IView GetTargetView()
    {
        services.presentationManager.RemovePresentationType(PresentationType.CardUnlock);
        return Find<TimerGachaNotificationView>(
            "FtueTapGachaNotificationButtonAction could not find a TimerGachaNotificationView."
        );
    }

    protected override Transform GetTargetElement(IView view) => ((TimerGachaNotificationView)view).button.Transform;
}

[Authored]
public sealed class FtueTapGoalClaimButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private int slotIndex;

    protected override IView GetTargetView() =>
        Find<GoalBarView>("FtueTapGoalClaimButtonAction Goal View Action could not find a Goal Bar View").RequireGoal(slotIndex);
}

[Authored]
public sealed class FtueTapNavbarButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override IView GetTargetView() => Find<NavBarView>("FtueTapNavbarButtonAction could not find a Navbar view");

    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonByScreenId(screenId).Transform;
}

[Authored]
public sealed class FtueTapNavbarLayerableButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private LayerableButton targetButton;

    protected override IView GetTargetView() =>
        Find<NavBarView>("FtueTapNavbarLayerableButtonAction could not find a Navbar view");

    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonTransformByName(targetButton);
}

[Authored]
public sealed class FtueTapSchemeButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override IView GetTargetView() =>
        Find<ISchemeStateView>($"FtueTapSchemeButtonAction could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        );
}

[Authored]
public sealed class FtueTapSchemeCardButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override IView GetTargetView() =>
        Find<SchemeCardView>(
            $"FtueTapSchemeCardButtonAction could not find a SchemeCardView for currencyId: {currencyId}",
            view => view.cardId == currencyId
        );
}

[Authored]
public sealed class FtueTapStoreProductBuyButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private string productId = null!;

    protected override IView GetTargetView() =>
        Find<ProductView>("FtueTapStoreProductBuyButtonAction could not find a Product view", view =>
            view.productData.id == productId
        );

    protected override Transform GetTargetElement(IView view) =>
        ((ProductView)view).button?.Transform ?? base.GetTargetElement(view);
}

/// <summary>Waits for a click into the hole that an earlier step has cut.</summary>
[Authored]
public sealed class FtueTapRevealedAreaAction : FtueTapScreenAction
{
    protected override IEnumerator Run()
    {
        if (Views<FtueMaskView>().Any())
        {
            yield return base.Run();
            yield break;
        }

        sequence.DestroyPersistentInputBlocker();
        Log.Error("FtueTapRevealedAreaAction could not find any FtueMaskView (revealed area).");
    }

    protected override bool Counts(Vector2 worldPoint) => Views<FtueMaskView>().First().ContainsWorldPoint(worldPoint);
}

/// <summary>
/// Waits for a click anywhere. A press that is under way doesn't count.
/// </summary>
[Authored]
public class FtueTapScreenAction : FtueActionBase
{
    protected override IEnumerator Run()
    {
        var input = Stage.Current.Get<Input>();
        sequence.DestroyPersistentInputBlocker();
        while (input.PointerIsDown)
            yield return null;
        yield return new Until(() =>
            input.PointerWentUp && Counts(Stage.Current.Get<Screen>().Camera.ToWorld(input.PointerPosition))
        );
    }

    protected virtual bool Counts(Vector2 worldPoint) => true;
}

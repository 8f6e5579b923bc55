/*
 * Shows the tutorial arrow on various parts of the game's interface. The subclasses choose a view
 * in GetTargetView, and some narrow it to a button in GetTargetElement. The shared base class then
 * gets the element in RunOnElement, adds the arrow, layers it and plays a sound. The run does not
 * wait for the player, so the arrow stays up after it until Undo.
 */
using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Points at an element until the step is undone.</summary>
public abstract class FtueShowArrowActionBase : FtueTargetedActionBase
{
    [Authored]
    private FtueArrowDirection arrowDirection;

    [Authored]
    private Vector2 arrowOffset;

    /// <summary>
    /// UsualLayer means that no layer was chosen, and the arrow then goes to TutorialTop.
    /// </summary>
    [Authored, Layer]
    private int showOnLayer = UsualLayer;

    [Authored]
    private bool useRightPosition;

    /// <summary>
    /// The arrow outlives the run, so it is taken down here and not at the end of RunOnElement.
    /// </summary>
    public override void Undo() => Cleanup();

    /// <summary>
    /// Being an iterator, it does nothing until it is stepped, and it then finishes in that first
    /// step. A speech bubble of another type, or none, is passed over without making room.
    /// </summary>
    protected override IEnumerator RunOnElement(Transform targetElement)
    {
        var arrow = Shown.AddView<FtueArrowView>(services);
        // Init comes before layering, so the arrow is already on its target when it is put on its
        // layer.
        arrow.Init(targetElement, arrowDirection, arrowOffset, useRightPosition);
        arrow.lifetime.Layer(services.layerManager, arrow.layerableElements, LayerOr(showOnLayer, LayerNames.TutorialTop));
        (plotpoint.speechBubble as VantorSpeechBubble)?.MakeRoomFor(targetElement);
        services.audioController.PlaySFXSound(VantorAudioDataBase.TUT_ARROW_POP);
        yield break;
    }
}

[Authored]
public sealed class FtueShowArrowOnAscendButtonAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<SeasonBarView>("FtueShowArrowOnAscendButtonAction could not find a Season bar view");
}

[Authored]
public sealed class FtueShowArrowOnAscendConfirmButtonAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<DumpsterFirePromptDialog>("FtueShowArrowOn Ascend Confirm Action could not find a DumpsterFirePromptDialog");
}

/// <summary>
/// Looks for the card by its currency id in the collections, and throws when the search returns
/// null.
/// </summary>
[Authored]
public sealed class FtueShowArrowOnCardScreenCardAction : FtueShowArrowActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override IView GetTargetView() =>
        FtueUtility.FindCardInCollections(currencyId, services.viewManager)
        ?? throw new KeyNotFoundException("FtueShowArrowOnCardScreenCardAction could not find a Card view");
}

[Authored]
public sealed class FtueShowArrowOnCurrencyBarAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<CurrencyBarView>("FtueShowArrowOnCurrencyBarAction could not find a CurrencyBarView");
}

[Authored]
public sealed class FtueShowArrowOnDialogAction : FtueShowArrowActionBase
{
    /// <summary>
    /// Takes the dialog from the shared FindDialog lookup and needs no type of its own.
    /// </summary>
    protected override IView GetTargetView() => FindDialog();
}

[Authored]
public sealed class FtueShowArrowOnEventMilestoneBarAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<VantorEventMilestoneBarView>("FtueShowArrowOnEventMilestoneBarAction could not find a VantorEventMilestoneBarView");
}

[Authored]
public sealed class FtueShowArrowOnGachaNofiticationButtonAction : FtueShowArrowActionBase
{
    protected override IView GetTargetView() =>
        Find<TimerGachaNotificationView>(
            "FtueShowArrowOnGachaNofiticationButtonAction could not find a TimerGachaNotificationView."
        );
}

[Authored]
public sealed class FtueShowArrowOnGoalViewAction : FtueShowArrowActionBase
{
    /// <summary>
    /// Picks the goal within the bar, so the arrow points at that goal's view and not at the bar.
    /// </summary>
    [Authored]
    private int slotIndex;

    protected override IView GetTargetView() =>
        Find<GoalBarView>("FtueShowArrowOn Goal View Action could not find a Goal Bar View").RequireGoal(slotIndex);
}

[Authored]
public sealed class FtueShowArrowOnNavbarButtonAction : FtueShowArrowActionBase
{
    [Authored]
    private LayerableButton targetButton;

    /// <summary>
    /// The bar is only the first half of the search, since GetTargetElement then picks the button
    /// in it.
    /// </summary>
    protected override IView GetTargetView() =>
        Find<NavBarView>("FtueShowArrowOnNavbarButtonAction could not find a Navbar view");

    /// <summary>
    /// The cast relies on GetTargetView returning a NavBarView, so the two overrides must change
    /// together.
    /// </summary>
    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonTransformByName(targetButton);
}

[Authored]
public sealed class FtueShowArrowOnNavbarScreenButtonAction : FtueShowArrowActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override IView GetTargetView() =>
        Find<NavBarView>("FtueShowArrowOnNavbarScreenButtonAction could not find a Navbar view");

    /// <summary>
    /// Finds the button by the screen it belongs to, where FtueShowArrowOnNavbarButtonAction goes
    /// by the button's name.
    /// </summary>
    protected override Transform GetTargetElement(IView view) => ((NavBarView)view).GetButtonByScreenId(screenId).Transform;
}

[Authored]
public sealed class FtueShowArrowOnSchemeAction : FtueShowArrowActionBase
{
    [Authored]
    private string schemeId = null!;

    /// <summary>
    /// Searches by interface, so any kind of view that reports this scheme id will do.
    /// </summary>
    protected override IView GetTargetView() =>
        Find<ISchemeStateView>($"FtueShowArrowOnSchemeAction could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        );
}

[Authored]
public sealed class FtueShowArrowOnSchemeCardAction : FtueShowArrowActionBase
{
    [Authored]
    private string currencyId = null!;

    /// <summary>
    /// The authored currency id is compared with the view's cardId, as a card is itself a currency.
    /// </summary>
    protected override IView GetTargetView() =>
        Find<SchemeCardView>(
            $"FtueShowArrowOnSchemeCardAction could not find a SchemeCardView for currencyId: {currencyId}",
            view => view.cardId == currencyId
        );
}

[Authored]
public sealed class FtueShowArrowOnStoreProductBuyButtonAction : FtueShowArrowActionBase
{
    [Authored]
    private string productId = null!;

    /// <summary>
    /// Matches on the product's id, so other products on show are passed over.
    /// </summary>
    protected override IView GetTargetView() =>
        Find<ProductView>("FtueShowArrowOnStoreProductBuyButtonAction could not find a Product view", view =>
            view.productData.id == productId
        );

    /// <summary>
    /// Points at the buy button if the product view has one, and otherwise at the element that the
    /// base class would choose.
    /// </summary>
    protected override Transform GetTargetElement(IView view) =>
        ((ProductView)view).button?.Transform ?? base.GetTargetElement(view);
}

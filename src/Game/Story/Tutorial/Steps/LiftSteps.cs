/*
 * Holds the tutorial steps that bring an element in front of the darkness by changing its layer.
 * Run blocks input if told to, searches with the subclass's GetLayerable, and passes the result to
 * Lift. Lift gathers the element's canvases and renderers in a new set, notes their layers and
 * orders, and layers the set through the layer manager. The noted values are put back when Shown
 * ends, and EndWith ends the lift sooner if the members are all gone. The sealed steps choose the
 * element, and a few also change its view while doing so.
 */
using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Lifts an element out of the darkness until the step is undone or its sequence ends.</summary>
public abstract class FtueLayeringActionBase : FtueActionBase
{
    [Authored, Layer]
    private int moveToLayer = UsualLayer;

    [Authored]
    private bool blockInputUntilNextTapOrUndoAction = true;

    public override void Undo() => Cleanup();

    protected sealed override IEnumerator Run()
    {
        // Added before the search, so input is already blocked while the element is looked for.
        // Tap steps take it away with DestroyPersistentInputBlocker once they start.
        if (blockInputUntilNextTapOrUndoAction)
            sequence.AddPersistentInputBlocker();

        ILayerable target = null!;
        // The target is only assigned inside the callback, so Lift has to come after this yield or
        // it would get null.
        yield return Search(() => target = GetLayerable());
        Lift(target);
    }

    /// <summary>
    /// Chooses what to lift. An override may also change the view it finds, as the cash collect and
    /// card upgrade steps do.
    /// </summary>
    protected abstract ILayerable GetLayerable();

    /// <summary>What covered something before the lift covers it afterwards.</summary>
    protected virtual void PreprocessLayerable(LayerableComponentSet targetLayerable) => targetLayerable.SortComponents();

    /// <summary>A set of its own is lifted, so that the element's owner keeps its sets where they are.</summary>
    private void Lift(ILayerable target)
    {
        var lifted = new LayerableComponentSet(GetType().Name);
        // Distinct drops a canvas that is listed twice, and the next line does so for renderers,
        // so that a repeated member isn't added again.
        lifted.AddRange(target.GetCanvases().Distinct());
        lifted.AddRange(target.GetRenderers().Distinct());
        // ToList takes the snapshot now. A lazy query would read Layer and Order only at the
        // restore, when the lift has already changed them. For the same reason this precedes
        // PreprocessLayerable.
        var before = lifted.Members.Select(member => new InitialObjectSettings(member, member.Layer, member.Order)).ToList();
        // Tied to Shown and not to the nested lift, so an early end of the lift doesn't trigger
        // the restore.
        Shown.OnEnd(() => before.ForEach(settings => settings.Restore()));
        PreprocessLayerable(lifted);

        // A nested lifetime lets EndWith end this lift alone, while Shown goes on.
        var lift = Shown.Nested();
        lift.Layer(services.layerManager, lifted, LayerOr(moveToLayer, LayerNames.Tutorial));
        lift.Run(EndWith(lifted, lift));
    }

    /// <summary>The element may go before the sequence does, such as the tile of the last goal.</summary>
    private static IEnumerator EndWith(LayerableComponentSet lifted, Lifetime lift)
    {
        // A single living member keeps the lift up: with two of three destroyed it still waits. An
        // empty set ends it at the first check.
        while (lifted.Members.Any(member => member.IsAlive))
            yield return null;
        lift.End();
    }

    /// <summary>Where something was drawn before it was lifted.</summary>
    private readonly record struct InitialObjectSettings(ISorted Member, int Layer, int Order)
    {
        public void Restore()
        {
            // Members destroyed during the lift are skipped, and the others get both values back.
            if (Member.IsAlive)
                (Member.Layer, Member.Order) = (Layer, Order);
        }
    }
}

/// <summary>Lifts a part of a running scheme.</summary>
public abstract class FtueLayerSchemeActionBase : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    /// <param name="missing">What to report if the scheme isn't running; its id follows.</param>
    protected SchemeActiveView FindScheme(string missing) =>
        Find<SchemeActiveView>(missing + schemeId, view => view.schemeId == schemeId);
}

[Authored]
public sealed class FtueChangePlotpointLayering : FtueLayeringActionBase
{
    /// <summary>
    /// The plotpoint is at hand already, so this step needs no view lookup.
    /// </summary>
    protected override ILayerable GetLayerable() => plotpoint.layerables;
}

[Authored]
public sealed class FtueLayerAscensionButtonAction : FtueLayeringActionBase
{
    /// <summary>
    /// The season bar exposes a set made for the tutorial, and that set is lifted, not the bar's
    /// view as a whole.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<SeasonBarView>("FtueLayerAscensionButtonAction Navbar View Action could not find a SeasonBar view").ftueLayerables;
}

[Authored]
public sealed class FtueLayerAscensionConfirmButtonAction : FtueLayeringActionBase
{
    /// <summary>
    /// Looks for the dialog type that FtueOpenDumpsterFireDialogAction opens, so it has to be on
    /// screen by the time this step searches.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<DumpsterFireFtuePromptDialog>(
            "FtueLayerAscensionConfirmButtonAction could not find a DumpsterFireFtuePromptDialog"
        ).confirmLayerables;
}

[Authored]
public sealed class FtueLayerAscensionImageSectionAction : FtueLayeringActionBase
{
    /// <summary>
    /// DumpsterFirePromptDialog is another type than the DumpsterFireFtuePromptDialog of the
    /// confirm step, so having one open doesn't satisfy a search for the other.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<DumpsterFirePromptDialog>(
            "FtueLayerAscensionImageSectionAction could not find a DumpsterFirePromptDialog"
        ).imageSectionLayerables;
}

[Authored]
public sealed class FtueLayerAscensionUpgradeButtonAction : FtueLayeringActionBase
{
    /// <summary>
    /// Uses the same dialog type as the image section step, but lifts its upgrade part.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<DumpsterFirePromptDialog>(
            "FtueLayerAscensionUpgradeButtonAction could not find a DumpsterFirePromptDialog"
        ).upgradeLayerables;
}

[Authored]
public sealed class FtueLayerAutomationButtonAction : FtueLayerSchemeActionBase
{
    protected override ILayerable GetLayerable()
    {
        var scheme = FindScheme("FtueLayerAutomationButtonAction could not find an active scheme view for id: ");
        // A running scheme may have no automation button. Throwing here names the scheme, where a
        // null would fail later in Lift without saying which one it was.
        return scheme.layerableAutomationButton ?? throw new KeyNotFoundException($"{scheme.schemeId} offers no autopilot.");
    }
}

[Authored]
public sealed class FtueLayerCardDetailsDialogCloseButtonAction : FtueLayeringActionBase
{
    /// <summary>
    /// Lifts only the close button, so the rest of the card details stays on its own layer.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<CardDetailsDialog>(
            "FtueLayerCardDetailsDialogCloseButtonAction could not find an active CardDetailsDialog"
        ).layerableCloseButton;
}

[Authored]
public sealed class FtueLayerCardScreenCardAction : FtueLayeringActionBase
{
    [Authored]
    private string currencyId = null!;

    protected override ILayerable GetLayerable()
    {
        // A scheme card with this id wins. Only without one are the card collections searched, and
        // if they have no match either, the step throws with the id in its message.
        if (Views<SchemeCardView>().FirstOrDefault(view => view.cardId == currencyId) is not { } scheme)
            return FtueUtility.FindCardInCollections(currencyId, services.viewManager)?.ftueLayerables
                ?? throw new KeyNotFoundException(
                    $"FtueLayerCardScreenCardAction Card View Action could not find a CardView or SchemeCardView for currencyId: {currencyId}"
                );

        // Only a scheme card needs its upgrade button enabled for the lesson; a card from the
        // collections is returned as it was found.
        scheme.EnableFtueUpgradeButton();
        return scheme.ftueLayerables;
    }
}

[Authored]
public sealed class FtueLayerCurrencyProductConfirmButtonAction : FtueLayeringActionBase
{
    /// <summary>
    /// The dialog is matched by type alone, so this step doesn't check which product it shows.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<CurrencyProductDetailsDialog>(
            "FtueLayerCurrencyProductConfirmButtonAction could not find an active CurrencyProductDetailsDialog"
        ).layerableConfirmButton;
}

[Authored]
public sealed class FtueLayerDialogAutomationButtonAction : FtueLayeringActionBase
{
    /// <summary>
    /// This is the button inside the automation dialog, while FtueLayerAutomationButtonAction lifts
    /// the one on the scheme itself.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<AutomationDialog>(
            "FtueLayerDialogAutomationButton could not find an active AutomationDialog"
        ).layerableAutomationButton;
}

[Authored]
public sealed class FtueLayerDialogUpgradeCardButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable()
    {
        var dialog = Find<CardDetailsDialog>("FtueLayerDialogUpgradeCardButtonAction could not find an active CardDetailsDialog");
        // The close button stays off until the sequence's lifetime ends, not just this step's, so
        // it is also off during the steps that follow.
        dialog.DisableCloseButton();
        dialog.DiableInfoButton();

        // Not every upgrade closes the dialog, and the player must get out of it.
        sequence.lifetime.OnEnd(() =>
        {
            // The dialog may be gone before the sequence ends, and then there is no button left to
            // enable.
            if (dialog.IsAlive)
                dialog.EnableCloseButton();
        });
        return dialog.ftueLayerables;
    }
}

[Authored]
public sealed class FtueLayerGachaNotificationButtonAction : FtueLayeringActionBase
{
    /// <summary>
    /// Takes the set for the whole notification, although the step is named after its button.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<TimerGachaNotificationView>(
            "FtueLayerGachaNotificationButtonAction could not find a TimerGachaNotificationView."
        ).layerableAll;
}

[Authored]
public sealed class FtueLayerGoalViewAction : FtueLayeringActionBase
{
    [Authored]
    private int slotIndex;

    /// <summary>
    /// Finds the bar first and then the goal at slotIndex in it, as FtueRevealOnGoalTarget does for
    /// its hole.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<GoalBarView>("FtueLayerGoalViewAction could not find a Goal Bar View").RequireGoal(slotIndex).ftueLayerable;
}

[Authored]
public sealed class FtueLayerNavBarButtonAction : FtueLayeringActionBase
{
    [Authored]
    private LayerableButton targetButton;

    /// <summary>
    /// Picks the button by a LayerableButton value. FtueLayerNavBarScreenButtonAction does the same
    /// by the screen's id.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<NavBarView>("FtueLayerNavBarButtonAction NavBar View Action could not find a Navbar view")
            .GetButtonLayerableByName(targetButton);
}

[Authored]
public sealed class FtueLayerNavBarScreenButtonAction : FtueLayeringActionBase
{
    [Authored]
    private ScreenId screenId;

    /// <summary>
    /// Use this step when the button is known by its ScreenId.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<NavBarView>("FtueLayerNavBarScreenButtonAction Nabarv View Action could not find a Navbar view")
            .GetButtonLayerableByScreenId(screenId);
}

[Authored]
public sealed class FtueLayerSchemeBuyButtonAction : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    /// <summary>
    /// Searches SchemeAvailableView and not SchemeActiveView, so FindScheme can't serve here and
    /// the step carries a schemeId of its own.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<SchemeAvailableView>(
            $"FtueLayerSchemeBuyButtonAction could not find an available scheme view for id: {schemeId}",
            view => view.schemeId == schemeId
        ).layerablePurchaseButton;
}

[Authored]
public sealed class FtueLayerSchemeBuyCustomerButtonAction : FtueLayerSchemeActionBase
{
    /// <summary>
    /// FindScheme appends the id to this text, which is why it ends in a colon and a space.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        FindScheme("FtueLayer Buy Customer Button Action could not find a scheme view for id: ").layerableBuyCustomerButton;
}

[Authored]
public sealed class FtueLayerSchemeCashCollectButtonAction : FtueLayerSchemeActionBase
{
    protected override ILayerable GetLayerable()
    {
        var scheme = FindScheme("FtueLayer Cash Collect Button Action could not find a scheme view for id: ");
        // Looking up the button also activates its animator, so calling GetLayerable changes the
        // scheme's view.
        scheme.FtueActivateCashCollectAnimator();
        return scheme.layerableCashCollectButton;
    }
}

[Authored]
public sealed class FtueLayerSchemeCashProgressAction : FtueLayerSchemeActionBase
{
    /// <summary>
    /// Lifts the cash progress display, which the collect button's set is separate from.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        FindScheme("FtueLayer Cash Progress Action could not find a scheme view for id: ").layerableCashProgress;
}

[Authored]
public sealed class FtueLayerSchemeCustomerProgressAction : FtueLayerSchemeActionBase
{
    /// <summary>
    /// The scheme is found as for the cash steps, but its customer progress is lifted.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        FindScheme("FtueLayer Customer Progress Button Action could not find a scheme view for id: ").layerableCustomerProgress;
}

[Authored]
public sealed class FtueLayerStoreProductAction : FtueLayeringActionBase
{
    [Authored]
    private string productId = null!;

    /// <summary>
    /// The id is compared with the one in the view's product data, so the authored productId must
    /// match that exactly.
    /// </summary>
    protected override ILayerable GetLayerable() =>
        Find<ProductView>($"FtueLayerStoreProductAction could not find a product view for product id: {productId}", view =>
            view.productData.id == productId
        ).ftueLayerables;
}

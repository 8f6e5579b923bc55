using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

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
public sealed class FtueTapDialogButtonAction : FtueTapButtonActionBase
{
    protected override IView GetTargetView() => FindDialog();
}

[Authored]
public sealed class FtueTapGachaNotificationButtonAction : FtueTapButtonActionBase
{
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

namespace Vantor;

/// <summary>A new card at a season's end, where there are no schemes to show its effect on.</summary>
public sealed class CardUnlockSkipModifierPresentation(ScreenServices services, VantorCurrency card)
    : CardUnlockPresentationBase(services, card)
{
    protected override void Begin() => ShowCardUnlockDialog(PresentationComplete);
}

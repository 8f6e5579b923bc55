namespace Vantor;

public static partial class CardFlows
{
    private static void GoToBurnCards(ScreenServices services, string cardId) =>
        services.screenController.ScrollToBurnCard(
            cardId,
            switchToSellCardScreen: true,
            AutoScrollParameters.Locking(AutoScrollAlignment.TargetCentered)
        );

    private static void ShowCrystalPower(ScreenServices services) =>
        services.OpenDialog<BurnCardsInfoDialog>(made => made.Init(showUpgradeButton: false, services));
}

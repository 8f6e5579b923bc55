namespace Vantor;

public static partial class CardFlows
{
    /// <summary>The dialog removes itself.</summary>
    internal static TDialog ShowBurnDialog<TDialog, TData>(this ScreenServices services, Action<TDialog> init)
        where TDialog : BurnDialog
        where TData : class, IDialogViewData
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        return services.OpenDialog<TDialog, TData>(init).Dialog;
    }

    private static void GoToBurnCards(ScreenServices services, string cardId) =>
        services.screenController.ScrollToBurnCard(
            cardId,
            switchToSellCardScreen: true,
            AutoScrollParameters.Locking(AutoScrollAlignment.TargetCentered)
        );

    private static void ShowCrystalPower(ScreenServices services) =>
        services.OpenDialog<BurnCardsInfoDialog, BurnCardsInfoDialogData>(made => made.Init(showUpgradeButton: false, services));
}

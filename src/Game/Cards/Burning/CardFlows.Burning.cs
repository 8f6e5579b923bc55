namespace Vantor;

public static partial class CardFlows
{
    /// <summary>The dialog removes itself.</summary>
    internal static TDialog ShowBurnDialog<TDialog, TData>(this ScreenServices services, Action<TDialog> init)
        where TDialog : BurnDialog
        where TData : class, IDialogViewData
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        var (dialog, close) = services.Open<TDialog, TData>(init);
        dialog.onClosedDialog += close;
        return dialog;
    }

    private static void GoToBurnCards(ScreenServices services, string cardId) =>
        services.screenController.ScrollToBurnCard(
            cardId,
            switchToSellCardScreen: true,
            new(AutoScrollAlignment.TargetCentered, lockOnStart: true, unlockOnEnd: true)
        );

    private static void ShowCrystalPower(ScreenServices services)
    {
        var (dialog, close) = services.Open<BurnCardsInfoDialog, BurnCardsInfoDialogData>(made =>
            made.Init(showUpgradeButton: false, services)
        );
        dialog.onClosedDialog += close;
    }
}

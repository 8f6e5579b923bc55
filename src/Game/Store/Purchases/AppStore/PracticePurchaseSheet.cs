/*
 * Shows one product with its price and the player's pocket money, and reports whether the player
 * buys. Show opens the dialog and Init fills it. Both buttons and the back button end in Answer,
 * which runs the stored callback at most once; that callback plays a sound and hands the caller's
 * answer to CloseDialog. SheetState tells others that the sheet is open.
 */
using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Asks where an app store would ask for the payment. The server declines what is more than the player's pocket money.</summary>
public sealed class PracticePurchaseSheet : PopupView, IDialog
{
    private const float RiseSeconds = 0.25f;

    private static readonly LocalizableString PriceText = new("Store.practice.price");
    private static readonly LocalizableString PurseText = new("Store.practice.purse");

    [Authored]
    private Sprite productIcon = null!;

    [Authored]
    private Label productName = null!;

    [Authored]
    private Label priceLabel = null!;

    [Authored]
    private Label purseLabel = null!;

    [Authored]
    private TzoButton cancelButton = null!;

    [Authored]
    private TzoButton payButton = null!;

    private Action<bool>? onAnswer;

    /// <param name="onAnswer">Whether the player buys.</param>
    public static void Show(ScreenServices services, AppStoreProduct product, Action<bool> onAnswer) =>
        services.ShowDialog<PracticePurchaseSheet>(
            sheet => sheet.Init(product, services, onAnswer),
            DialogAddParameters.FreeFloating with
            {
                showUnderlay = false,
                overrideLayer = LayerNames.Find(LayerNames.Sheets),
            }
        );

    /// <summary>It rises by its own clip, and takes no clicks meanwhile.</summary>
    public override IEnumerator TransitionIn()
    {
        yield return new Seconds(RiseSeconds);
    }

    public override IEnumerator TransitionOut()
    {
        yield break;
    }

    public override void HandleBackButtonPressed() => Answer(buys: false);

    private void Init(AppStoreProduct product, ScreenServices services, Action<bool> onAnswer)
    {
        this.onAnswer = buys =>
        {
            services.audioController.PlaySFXSound(buys ? VantorAudioDataBase.SUBCLICK : VantorAudioDataBase.WINDOW_CLOSE);
            services.CloseDialog(this, () => onAnswer(buys));
        };
        (productName.Text, priceLabel.Text) = (product.Title, PriceText.FormatLocalized(product.PriceText));
        // A product without view data or without an icon keeps the picture that the sheet already
        // has.
        productIcon.Picture = services.viewDataManager.OfProduct(product.Id)?.productIcon ?? productIcon.Picture;
        // The amount comes later. If the call fails, the label keeps its text.
        Stage.Get<LocalAppStore>().LookIntoPurse(this, left => purseLabel.Text = PurseText.FormatLocalized(left));
        var state = Stage.Get<SheetState>();
        state.IsOpen = true;
        // Tied to the sheet's lifetime, so that the flag falls however the sheet goes, not just
        // after an answer.
        lifetime.OnEnd(() => state.IsOpen = false);
        cancelButton.onClick += () => Answer(buys: false);
        payButton.onClick += () => Answer(buys: true);
    }

    private void Answer(bool buys)
    {
        // Emptied before the call, so that a second click or a back press during closing does
        // nothing. LocalAppStore gives each order a new id, so a second yes would buy again.
        var waiting = onAnswer;
        onAnswer = null;
        waiting?.Invoke(buys);
    }
}

[Authored]
public sealed class PracticePurchaseSheetData : ViewDataTemplate, IDialogViewData;

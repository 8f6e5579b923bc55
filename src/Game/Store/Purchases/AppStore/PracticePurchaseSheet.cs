using System.Collections;
using System.Globalization;
using System.Text.Json;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Asks where an app store would ask for the payment.</summary>
public sealed class PracticePurchaseSheet : PopupView, IDialog
{
    private const float RiseSeconds = 0.25f;

    private static readonly LocalizableString PriceText = new("Store.practice.price");
    private static readonly LocalizableString PurseText = new("Store.practice.purse");
    private static readonly LocalizableString EnoughOnText = new("Store.practice.enoughOn");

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
        productIcon.Picture = services.viewDataManager.OfProduct(product.Id)?.productIcon ?? productIcon.Picture;
        lifetime.Call(
            services.backendManager,
            LocalAppStore.PurseCall,
            new() { ["sku"] = product.Sku },
            reply => ShowPurse(reply, services.shared),
            (_, _) => { }
        );
        var state = Stage.Get<SheetState>();
        state.IsOpen = true;
        lifetime.OnEnd(() => state.IsOpen = false);
        cancelButton.onClick += () => Answer(buys: false);
        payButton.onClick += () => Answer(buys: true);
    }

    /// <summary>Without an answer the line stays empty. The server decides in any case.</summary>
    private void ShowPurse(JsonElement reply, SharedViewData shared)
    {
        if (!reply.TryRead(out Purse? purse))
            return;

        purseLabel.Text = purse.dayOfEnough is { } day
            ? EnoughOnText.FormatLocalized(purse.left, day.ToString("d MMMM", CultureInfo.InvariantCulture))
            : PurseText.FormatLocalized(purse.left);
        payButton.animatorController = shared.GetPriceLook(canPay: purse.dayOfEnough is null);
    }

    private void Answer(bool buys)
    {
        var waiting = onAnswer;
        onAnswer = null;
        waiting?.Invoke(buys);
    }

    /// <param name="dayOfEnough">Null if there is enough now.</param>
    private sealed record Purse(int left, DateOnly? dayOfEnough);
}

[Authored]
public sealed class PracticePurchaseSheetData : ViewDataTemplate, IDialogViewData;

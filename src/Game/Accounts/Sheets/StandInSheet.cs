using Tessaro.Engine;

namespace Vantor;

/// <summary>A plain sheet, in place of one that a phone's system would show. It lies above everything of the game.</summary>
public abstract class StandInSheet : PopupView, IDialog
{
    [Authored]
    private TzoButton cancelButton = null!;

    private Action? onCancel;

    [Authored]
    protected TzoButton signInButton { get; private set; } = null!;

    protected ScreenServices services { get; private set; } = null!;

    public static void Show<TSheet>(ScreenServices services, Action<TSheet> init)
        where TSheet : StandInSheet
    {
        services.ShowDialog<TSheet>(
            init,
            DialogAddParameters.FreeFloating with
            {
                overrideLayer = LayerNames.Find(LayerManager.topLayer),
            }
        );
        ((DialogManager)services.dialogManager).RaiseUnderlay(); // above the spinner of whoever waits for the answer
    }

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            Close(VantorAudioDataBase.BACK, onCancel!);
    }

    public override void HandleUnderlayPress() => HandleBackButtonPressed();

    protected void Init(ScreenServices services, Action onCancel)
    {
        (this.services, this.onCancel) = (services, onCancel);
        cancelButton.onClick += HandleBackButtonPressed;

        var state = Stage.Get<SheetState>();
        (state.IsOpen, state.WasCancelled) = (true, false);
        lifetime.OnEnd(() => state.IsOpen = false);
    }

    protected void SignInByEnter(InputField field) =>
        field.Entered += () =>
        {
            if (signInButton.isEnabled)
                signInButton.InvokeClick();
            if (!isTransitioning)
                field.BeginEditing(); // there is a mistake to correct
        };

    protected void Confirm(Action answer) => Close(VantorAudioDataBase.CONFIRM, answer);

    private void Close(string sound, Action answer)
    {
        Stage.Get<SheetState>().WasCancelled = answer == onCancel;
        services.audioController.PlaySFXSound(sound);
        services.CloseDialog(this, answer);
    }
}

/// <summary>What the dialogs that wait for a sign-in or a purchase must know of its sheet.</summary>
public sealed class SheetState
{
    public bool IsOpen { get; set; }

    /// <summary>The player closed the last sheet, which is no failure to tell them of.</summary>
    public bool WasCancelled { get; set; }
}

using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>Says what went wrong. After a fatal error the game starts again.</summary>
public sealed class ErrorDialog : GenericDialog
{
    /// <summary>The room that the sections leave for the picture, which belongs to the dialog itself.</summary>
    [Authored]
    private float pictureHeight;

    private bool isFatal;

    public event Action<bool>? onConfirmPressed;

    public void Init(
        BackendResponseError backendErrorType,
        ErrorDialogData errorDialogData,
        ViewDataManager viewDataManager,
        IViewManager viewManager,
        IAudioController audioController
    ) =>
        Init(
            errorDialogData.GetTitle(backendErrorType),
            errorDialogData.GetBody(backendErrorType),
            errorDialogData.IsFatal(backendErrorType),
            errorDialogData,
            viewDataManager,
            viewManager,
            audioController
        );

    public void Init(
        string? errorTitle,
        string errorMessage,
        bool isFatal,
        ErrorDialogData errorDialogData,
        ViewDataManager viewDataManager,
        IViewManager viewManager,
        IAudioController audioController
    )
    {
        this.isFatal = isFatal;
        Init(viewDataManager, viewManager, audioController, spacing: 5, closeOnUnderlayPress: false);

        AddSpacer(15);
        AddTitle(string.IsNullOrEmpty(errorTitle) ? errorDialogData.GetTitle() : errorTitle, hasCloseButton: false);
        AddSpacer(pictureHeight);
        AddText(errorMessage);
        AddSpacer(10);
        var label = isFatal ? errorDialogData.fatalErrorButtonLabel : errorDialogData.nonFatalErrorButtonLabel;
        AddButton(label, GenericButtonColor.Green, HandleClosePress);
        AddSpacer(15);
        FinalizeSections();
    }

    public override void Cleanup()
    {
        base.Cleanup();
        onConfirmPressed = null;
    }

    /// <summary>Only the first press counts: Escape still arrives while the dialog closes, and would repeat what follows.</summary>
    protected override void HandleClosePress()
    {
        if (onConfirmPressed is not { } confirm)
            return;

        onConfirmPressed = null;
        _audioController.PlaySFXSound(VantorAudioDataBase.BACK);
        confirm(isFatal);
    }

    /// <summary>Reads Escape itself, so the error gets the key whatever else is open.</summary>
    protected override void OnUpdate()
    {
        if (Stage.Get<Input>().WentDown(Key.Escape))
            HandleClosePress();
    }
}

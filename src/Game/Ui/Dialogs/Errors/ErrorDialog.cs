using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>Says what went wrong. After a fatal error the game starts again.</summary>
public sealed class ErrorDialog : GenericDialog
{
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

        var title = string.IsNullOrEmpty(errorTitle) ? errorDialogData.GetTitle() : errorTitle;
        var spacer = viewDataManager.Get<GenericDialogSpacerData>();
        AddSection<GenericDialogSpacer>(spacer, section => section.Init(15));
        AddSection<GenericDialogTitle>(viewDataManager.Get<GenericDialogTitleData>(), section =>
            section.Init(title, Colour.White, hasCloseButton: false)
        );
        AddSection<GenericDialogText>(viewDataManager.Get<GenericDialogTextData>(), section =>
            section.Init(errorMessage, 10, Colour.White)
        );
        AddSection<GenericDialogSpacer>(spacer, section => section.Init(10));
        AddSection<GenericDialogButtonSingle>(viewDataManager.Get<GenericDialogButtonSingleData>(), section =>
        {
            section.Init(
                isFatal ? errorDialogData.fatalErrorButtonLabel : errorDialogData.nonFatalErrorButtonLabel,
                GenericButtonColor.Green
            );
            section.onPress += HandleClosePress;
        });
        AddSection<GenericDialogSpacer>(spacer, section => section.Init(15));
        FinalizeSections();
    }

    public override void Cleanup()
    {
        base.Cleanup();
        onConfirmPressed = null;
    }

    protected override void HandleClosePress() => onConfirmPressed?.Invoke(isFatal);

    /// <summary>Whatever else is open: an error comes first.</summary>
    protected override void OnUpdate()
    {
        if (Stage.Get<Input>().WentDown(Key.Escape))
            HandleClosePress();
    }
}

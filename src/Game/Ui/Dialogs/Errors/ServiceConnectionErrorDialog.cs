using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>Tells the player that the outside service they wanted to sign in to doesn't answer.</summary>
public sealed class ServiceConnectionErrorDialog : GenericDialog
{
    /// <summary>Raised once: Escape still arrives while the dialog closes, and would repeat what follows.</summary>
    public event Action? onContinuePressed;

    public void Init(
        ViewDataManager viewDataManager,
        IViewManager viewManager,
        IAudioController audioController,
        string serviceName
    )
    {
        Init(viewDataManager, viewManager, audioController, spacing: 20, closeOnUnderlayPress: false);

        var data = viewDataManager.Get<ServiceConnectionErrorDialogData>();
        AddSpacer(10);
        AddTitle(data.localizedTitle, hasCloseButton: false, data.titleColor);
        AddSpacer(10);
        var section = AddSection<ServiceConnectionErrorSection, ServiceConnectionErrorSectionData>();
        section.Init(data, serviceName);
        section.onContinuePress += () => audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
        section.onContinuePress += Continue;
        AddSpacer(20);
        FinalizeSections();
    }

    public override void Cleanup()
    {
        base.Cleanup();
        onContinuePressed = null;
    }

    protected override void OnUpdate()
    {
        if (Stage.Get<Input>().WentDown(Key.Escape))
            Continue();
    }

    private void Continue()
    {
        (var goOn, onContinuePressed) = (onContinuePressed, null);
        goOn?.Invoke();
    }
}

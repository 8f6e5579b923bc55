using Tessaro.Engine;

namespace Vantor;

/// <summary>Explains the question about tracking that the platform is about to ask.</summary>
public sealed class AttPromptDialog : StartupDialog
{
    [Authored]
    private Label bodyLabel = null!;

    [Authored]
    private TzoButton okayButton = null!;

    [Authored]
    private Label okayButtonLabel = null!;

    [Authored]
    private SceneObject loadingSpinner = null!;

    public void Init(AttPromptDialogData dialogData, Action onOkay)
    {
        var settings = dialogData.currentSettings;
        ShowTitle(settings?.titleHeaderText ?? "");
        bodyLabel.Text = settings?.contentText ?? "";
        okayButtonLabel.Text = settings?.buttonText ?? "";
        loadingSpinner.IsActiveSelf = false;
        OnPress(okayButton, Accept);

        void Accept()
        {
            ShowWaiting(okayButton, okayButtonLabel, loadingSpinner);
            onOkay();
        }
    }
}

[Authored]
public sealed class AttPromptDialogData : DataAsset
{
    [Authored]
    private AttRemoteSettings? remoteSettings;

    /// <summary>The texts as the server has changed them, or as they were shipped while it hasn't been asked.</summary>
    public AttRemoteSettings? currentSettings =>
        ServiceLocator.Get<RemoteConfigService>()?.FindSettings<AttRemoteSettings>() ?? remoteSettings;
}

/// <summary>The texts of the tracking prompt.</summary>
[Authored]
public sealed class AttRemoteSettings : RemoteConfigSettings
{
    [Authored]
    public string titleHeaderText { get; private set; } = "";

    [Authored]
    public string contentText { get; private set; } = "";

    [Authored]
    public string buttonText { get; private set; } = "";
}

/// <summary>Marks the part of a view that explains the platform's question about tracking.</summary>
public sealed class ATTSoftPromptConfig : Component;

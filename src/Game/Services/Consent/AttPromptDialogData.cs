using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class AttPromptDialogData : DataAsset
{
    [Authored]
    private AttRemoteSettings? remoteSettings;

    /// <summary>The texts as the server has changed them, or as they were shipped while it hasn't been asked.</summary>
    public AttRemoteSettings? currentSettings =>
        ServiceLocator.Get<RemoteConfigService>()?.FindSettings<AttRemoteSettings>() ?? remoteSettings;
}

using Tessaro.Engine;

namespace Vantor;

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

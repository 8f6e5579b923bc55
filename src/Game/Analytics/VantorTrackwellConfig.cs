using Tessaro.Engine;

namespace Vantor;

/// <summary>Whether the game reports to the analytics service, and under which name.</summary>
[Authored]
public sealed class VantorTrackwellConfig : DataAsset
{
    [Authored]
    public bool enabled { get; private set; }

    [Authored]
    public string appId { get; private set; } = "";

    [Authored]
    public string stageAppSecret { get; private set; } = "";

    /// <summary>A setting of the program, so that no bundle carries it.</summary>
    public string prodAppSecret => BackendSecrets.Read().AnalyticsSecret;

    public string AppId => appId + Platform;

    public string Platform => "android";

    public string AppSecret => prodAppSecret;
}

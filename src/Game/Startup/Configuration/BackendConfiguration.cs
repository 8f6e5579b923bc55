using Tessaro.Engine;

namespace Vantor;

/// <summary>How patient the game is with its server, until the server says otherwise. In seconds.</summary>
[Authored]
public sealed class BackendConfiguration : DataAsset
{
    [Authored]
    private float _backendSaveFrequency = 5;

    [Authored]
    private float _backendServiceCallTimeoutInterval = 5;

    /// <summary>With the pauses between them, a server of many players has the time to start again.</summary>
    [Authored]
    private int _backendMaxRetries = 5;

    [Authored]
    private float _backendSecondsBetweenRetries = 1.5f;

    /// <summary>From one batch of the player's actions to the next.</summary>
    public float backendSaveFrequency => _backendSaveFrequency;

    public float backendServiceCallTimeoutInterval => _backendServiceCallTimeoutInterval;

    public int backendMaxRetries => _backendMaxRetries;

    public float backendSecondsBetweenRetries => _backendSecondsBetweenRetries;

    public BackendManager Connect(EnvironmentConfiguration environment) =>
        new(
            environment.BackendServiceUrl,
            backendServiceCallTimeoutInterval,
            backendMaxRetries,
            backendSecondsBetweenRetries,
            environment.BackendServiceSecret,
            environment.AppendClientVersion
        );
}

using Tessaro.Engine;

namespace Vantor;

/// <summary>How patient the game is with its server, until the server says otherwise. In seconds.</summary>
[Authored]
public sealed class BackendConfiguration : DataAsset
{
    /// <summary>From one batch of the player's actions to the next.</summary>
    [Authored]
    public float backendSaveFrequency { get; private set; } = 5;

    [Authored]
    public float backendServiceCallTimeoutInterval { get; private set; } = 5;

    /// <summary>With the pauses between them, a server of many players has the time to start again.</summary>
    [Authored]
    public int backendMaxRetries { get; private set; } = 5;

    [Authored]
    public float backendSecondsBetweenRetries { get; private set; } = 1.5f;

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

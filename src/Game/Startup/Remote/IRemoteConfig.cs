namespace Vantor;

/// <summary>A service that hands out remote parameters. Its callbacks get null for success, else what went wrong.</summary>
public interface IRemoteConfig
{
    /// <summary>When the newest values were fetched.</summary>
    DateTime FetchTime { get; }

    void SetDefaults(IReadOnlyDictionary<string, string> defaults);

    /// <param name="cacheLifetime">Values that are younger are used again without a request.</param>
    void Fetch(TimeSpan cacheLifetime, Action<Exception?> onComplete);

    /// <summary>From now on <see cref="GetValue"/> gives the fetched values.</summary>
    void Activate(Action<Exception?> onComplete);

    ConfigValue GetValue(string parameterName);
}

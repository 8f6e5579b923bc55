/*
 * Gets remote parameters from the game server and answers lookups from the last activated set, or
 * from the defaults. The calls go in order: SetDefaults, Fetch, and Activate once Fetch has
 * reported success. Fetch fills only `fetched`, from the preferences or from a request, while
 * GetValue reads only `active`, so new values stay unseen until Activate.
 */
using System.Collections;
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Remote parameters from the game's server. The last answer is kept in the preferences.</summary>
public sealed class ServerRemoteConfig(IBackendManager server) : IRemoteConfig
{
    public const string ServiceCall = "service/getRemoteConfig";

    private const string CacheKey = "remoteConfig";

    /// <summary>The game does well with its shipped values, so the start doesn't wait long.</summary>
    private const float MostSeconds = 3;

    private IReadOnlyDictionary<string, string> defaults = new Dictionary<string, string>();
    private Dictionary<string, string> active = [];
    private Answer? fetched;

    public DateTime FetchTime => fetched?.Time ?? default;

    private static Preferences Preferences => Stage.Current.Get<Preferences>();

    private static DateTime Now => Stage.Current.Clock.UtcNow;

    public void SetDefaults(IReadOnlyDictionary<string, string> defaults) => this.defaults = defaults;

    public void Fetch(TimeSpan cacheLifetime, Action<Exception?> onComplete)
    {
        fetched = ReadCache();
        // An age equal to the lifetime is already too old: with 60 minutes, an answer aged 59 is
        // used again and one aged 60 is requested anew. A time ahead of the clock, as after the
        // clock was set back, would give a negative age and pass as fresh, so it is refused.
        if (fetched is not null && fetched.Time <= Now && Now - fetched.Time < cacheLifetime)
            onComplete(null);
        else
            _ = new Task(Request(onComplete));
    }

    public void Activate(Action<Exception?> onComplete)
    {
        // With nothing fetched the set becomes empty, and GetValue falls back to the defaults.
        active = fetched?.Values ?? [];
        onComplete(null);
    }

    public ConfigValue GetValue(string parameterName) =>
        active.TryGetValue(parameterName, out var text)
            ? new ConfigValue(text, IsRemote: true)
            : new ConfigValue(defaults.GetValueOrDefault(parameterName, ""), IsRemote: false);

    private static Answer? ReadCache()
    {
        try
        {
            // The default text "null" deserializes to null, so a missing entry counts as no cache.
            return JsonSerializer.Deserialize<Answer>(Preferences.GetString(CacheKey, "null"));
        }
        catch (JsonException)
        {
            return null; // fetched anew
        }
    }

    private IEnumerator Request(Action<Exception?> onComplete)
    {
        var isAnswered = false;
        // Stands unless a callback replaces it, so running out of time is reported as a
        // cancellation.
        Exception? failure = new OperationCanceledException();
        var call = server.MakeServiceCallAsync(
            ServiceCall,
            null,
            reply => (isAnswered, failure) = (true, Keep(reply)),
            (code, message) => (isAnswered, failure) = (true, new IOException($"{code}: {message}"))
        );

        var clock = Stage.Current.Clock;
        for (var end = clock.UnscaledNow + MostSeconds; !isAnswered && clock.UnscaledNow < end; )
            yield return null;

        call?.Stop();
        onComplete(failure);
    }

    /// <returns>What is wrong with the reply, or null.</returns>
    private Exception? Keep(JsonElement reply)
    {
        if (!reply.TryGetProperty("parameters", out var parameters) || parameters.ValueKind != JsonValueKind.Object)
            return new InvalidDataException("The reply has no parameters.");

        // Starts from an empty set, so a parameter that the server has dropped doesn't live on
        // from the older answer.
        fetched = new Answer(Now, []);
        // Keeps the JSON as written, so a string retains its quotes and an object can be laid over
        // the settings.
        foreach (var parameter in parameters.EnumerateObject())
            fetched.Values[parameter.Name] = parameter.Value.GetRawText();
        Preferences.SetString(CacheKey, JsonSerializer.Serialize(fetched));
        return null;
    }

    private sealed record Answer(DateTime Time, Dictionary<string, string> Values);
}

/// <summary>The value of a remote parameter.</summary>
/// <param name="IsRemote">False for the game's own default, and for the empty value of an unknown parameter.</param>
public readonly record struct ConfigValue(string Text, bool IsRemote);

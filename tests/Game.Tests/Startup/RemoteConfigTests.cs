using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class RemoteConfigTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly List<LogEntry> log = [];
    private readonly AttRemoteSettings settings;

    public RemoteConfigTests()
    {
        stage.Logged += log.Add;
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        library.Add("Att.xml", """<AttRemoteSettings parameterName="att" titleHeaderText="Title" contentText="Body"/>""");
        settings = library.Find<AttRemoteSettings>("Att")!;
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("""{"_titleHeaderText":"A"}""", "A", false)]
    [InlineData("""{"titleHeaderText":"A","name":"x","unknown":1}""", "A", false)]
    [InlineData("""{"titleHeaderText":"A","contentText":5}""", "Title", true)]
    [InlineData("""{"titleHeaderText":null}""", "Title", true)]
    [InlineData("[1", "Title", true)]
    [InlineData("""{"titleHeaderText":"A","\ud83d":"half an emoji"}""", "Title", true)]
    public void A_remote_value_changes_what_it_names_or_nothing(string json, string title, bool isReported)
    {
        Assert.Equal(1, Initialize(new Source(json)));

        Assert.Equal((title, "Body", "Att"), (settings.titleHeaderText, settings.contentText, settings.name));
        Assert.Equal(isReported, log.Exists(entry => entry.Level == LogLevel.Error));
        Assert.DoesNotContain(log, entry => entry.Level == LogLevel.Exception); // it would end the start
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_failure_the_start_goes_on_with_the_shipped_values(bool fetchFails)
    {
        var failure = new IOException("down");
        var source = new Source("""{"titleHeaderText":"A"}""", fetchFails ? failure : null, fetchFails ? null : failure);

        Assert.Equal(1, Initialize(source));
        Assert.Equal("Title", settings.titleHeaderText);
    }

    [Fact]
    public void The_messaging_token_stays_out_of_the_log()
    {
        var platform = new LocalAnalyticsPlatform();
        var tokens = 0;
        new FirebaseService(platform) { onTokenReceived = () => tokens++ }.Initialize(null);

        platform.SendToken("open-sesame");

        Assert.Equal(1, tokens);
        Assert.DoesNotContain(log, entry => entry.Text.Contains("sesame", StringComparison.Ordinal));
    }

    private int Initialize(Source source)
    {
        var calls = 0;
        new RemoteConfigService(source).Initialize(new GlobalRemoteConfigSettings { settingsToFetch = [settings] }, () =>
            calls++
        );
        return calls;
    }

    private sealed class Source(string value, Exception? fetchFailure = null, Exception? activationFailure = null) : IRemoteConfig
    {
        public DateTime FetchTime => default;

        public void SetDefaults(IReadOnlyDictionary<string, string> defaults) { }

        public void Fetch(TimeSpan cacheLifetime, Action<Exception?> onComplete) => onComplete(fetchFailure);

        public void Activate(Action<Exception?> onComplete) => onComplete(activationFailure);

        public ConfigValue GetValue(string parameterName) => new(value, IsRemote: true);
    }
}

using Vantor.Desktop;

namespace Vantor.Play;

public sealed class SettingsTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Fact]
    public void The_command_line_counts_more_than_the_file_and_that_more_than_the_defaults()
    {
        File.WriteAllText(file, """{"data": "here", "sound": true}""");

        Assert.Equal(new Settings { Data = "here", Sound = false }, Settings.Read(file, ["--sound", "false"]));
        Assert.Equal(new Settings(), Settings.Read("missing.json", []));
    }

    [Theory]
    [InlineData("192.168.1.2:5080", "http://192.168.1.2:5080")]
    [InlineData("localhost:5080", "http://localhost:5080")]
    [InlineData("https://alley.example", "https://alley.example")]
    public void A_servers_address_needs_no_http(string typed, string address) =>
        Assert.Equal(address, Settings.Read("missing.json", ["--server", typed]).Server);

    [Theory]
    [InlineData("{}", "--volume", "3")]
    [InlineData("{}", "--sound", "loud")]
    [InlineData("{}", "data", "here")]
    [InlineData("null", "--server", "no address")]
    [InlineData("{}", "--server")]
    [InlineData("{}", "--server", "httpx://localhost:5080")]
    [InlineData("{\"data\": ")]
    [InlineData("{\"sound\": true, \"sound\": false}", "--data", "here")]
    public void A_setting_that_isnt_one_is_refused_with_a_list_of_all(string content, params string[] arguments)
    {
        File.WriteAllText(file, content);

        Assert.Contains("--data ", Assert.Throws<FormatException>(() => Settings.Read(file, arguments)).Message);
    }
}

using Vantor.Desktop;

namespace Vantor.Play;

public sealed class SettingsTests : IDisposable
{
    private readonly string file = Path.GetTempFileName();
    private readonly string shipped = Path.GetTempFileName();

    public void Dispose()
    {
        File.Delete(file);
        File.Delete(shipped);
    }

    [Fact]
    public void The_command_line_counts_more_than_the_players_file_and_that_more_than_the_one_that_came_with_the_game()
    {
        File.WriteAllText(file, """{"data": "here", "sound": true}""");
        File.WriteAllText(shipped, """{"data": "there", "server": "http://friend"}""");

        Assert.Equal(
            new Settings
            {
                Data = "here",
                Server = "http://friend",
                Sound = false,
            },
            Settings.Read([shipped, file], ["--sound", "false"])
        );
        Assert.Equal(new Settings(), Settings.Read(["missing.json"], []));
    }

    [Theory]
    [InlineData("192.168.1.2:5080", "http://192.168.1.2:5080")]
    [InlineData("localhost:5080", "http://localhost:5080")]
    [InlineData("https://alley.example", "https://alley.example")]
    public void A_servers_address_needs_no_http(string typed, string address) =>
        Assert.Equal(address, Settings.Read([], ["--server", typed]).Server);

    [Theory]
    [InlineData("{}", "\"--volume\" is no setting", "--volume", "3")]
    [InlineData("{}", "\"data\" is no setting", "data", "here")]
    [InlineData("{}", "\"--sound\" can't be \"maybe\": write true or false.", "--sound", "maybe")]
    [InlineData("{}", "\"--server\" has no value: write an address, like 192.168.1.2:5080.", "--server")]
    [InlineData("{}", "\"--server\" has no value", "--server", "--sound", "false")]
    [InlineData("null", "\"--server\" can't be \"no address\"", "--server", "no address")]
    [InlineData("{}", "\"--server\" can't be \"httpx://localhost:5080\"", "--server", "httpx://localhost:5080")]
    [InlineData("{}", "\"--data\" has no value: write a folder, like ", "--data", "")]
    [InlineData("{\"openGl\": 3}", "\"openGl\" can't be \"3\": write true or false.")]
    [InlineData("{\n\"data\": \"C:\\Games\"}", "with / in folders")]
    [InlineData("{\"data\": \"C:\\new\"}", "with / in folders")]
    [InlineData("{\"data\": ", "like this: {\"sound\": false")]
    [InlineData("[]", "like this: {\"sound\": false")]
    [InlineData("{\"sound\": true, \"sound\": false}", "each setting once", "--data", "here")]
    public void A_wrong_setting_is_refused_with_what_to_write_instead(string content, string advice, params string[] arguments)
    {
        File.WriteAllText(file, content);

        Assert.Contains(advice, Assert.Throws<FormatException>(() => Settings.Read([file], arguments)).Message);
    }
}

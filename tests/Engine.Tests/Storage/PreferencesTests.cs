using System.Threading.Tasks;

namespace Tessaro.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);

    private string Folder => stage.Get<DataFolders>().Persistent;

    private string File => Path.Combine(Folder, "preferences.json");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Values_of_each_kind_come_back_in_the_next_run()
    {
        var first = new Preferences(File);
        first.SetInt("card 1.Viewed", -3);
        first.SetFloat("tint.r", 1);
        first.SetString("name", "Ünal \"quotes\"\n");
        first.SetString("nothing", null);
        first.SetInt("gone", 1);
        first.Save();
        first.Delete("gone");
        first.Save();

        var second = new Preferences(File);
        Assert.Equal(-3, second.GetInt("card 1.Viewed"));
        Assert.Equal(1, second.GetFloat("tint.r"));
        Assert.Equal("Ünal \"quotes\"\n", second.GetString("name"));
        Assert.Equal("", second.GetString("nothing", "fallback"));
        Assert.False(second.Has("gone"));
        Assert.Equal("fallback", second.GetString("tint.r", "fallback")); // of another kind
    }

    [Fact]
    public void What_is_still_being_written_never_replaces_what_is_saved_after_it()
    {
        var preferences = new Preferences(File);
        for (var round = 1; round < 50; round++)
        {
            preferences.SetInt("a", round);
            preferences.SaveInBackground();
            preferences.SetInt("a", -round);
            preferences.Save();
            Assert.Equal(-round, new Preferences(File).GetInt("a"));
        }
    }

    [Fact]
    public void What_could_not_be_written_in_the_background_is_caught_up_on()
    {
        var preferences = new Preferences(File);
        preferences.SetInt("a", 1);
        var obstacle = Directory.CreateDirectory(File + ".new");
        preferences.SaveInBackground();
        preferences.Save(); // waits for the first attempt, and fails as well
        obstacle.Delete();

        preferences.Save();
        Assert.Equal(1, new Preferences(File).GetInt("a"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"int\": {\"a\": 1}, \"flo")]
    [InlineData("{\"int\": {\"a\": \"text\"}, \"float\": {}, \"string\": {}}")]
    [InlineData("{\"int\": {\"a\": 1, \"a\": 3}, \"float\": {}, \"string\": {}}")]
    [InlineData("[1]")]
    [InlineData("null")]
    public void A_damaged_file_is_reported_put_aside_and_replaced(string damaged)
    {
        var errors = new List<LogEntry>();
        stage.Logged += errors.Add;
        System.IO.File.WriteAllText(File, damaged);

        var preferences = new Preferences(File);
        preferences.SetInt("a", 2);
        preferences.Save();

        Assert.Contains(File, Assert.Single(errors).Text);
        Assert.Equal(damaged, System.IO.File.ReadAllText(File + ".damaged"));
        Assert.Equal(2, new Preferences(File).GetInt("a"));
    }

    /// <summary>As a backup or a virus scanner does.</summary>
    [Fact]
    public void A_file_that_another_program_holds_is_waited_for_at_start_and_end_and_then_named()
    {
        var preferences = stage.Get<Preferences>();
        preferences.SetInt("a", 1);
        HoldBriefly(File + ".new");
        preferences.Dispose();
        HoldBriefly(File);
        Assert.Equal(1, new Preferences(File).GetInt("a"));

        using var next = new Stage();
        next.Set(new DataFolders(Folder));
        using var held = Hold(File);
        Assert.Contains($"Another program is using {File}", Assert.Throws<IOException>(next.Get<Preferences>).Message);

        static FileStream Hold(string file) => new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

        static void HoldBriefly(string file)
        {
            var held = Hold(file);
            _ = Task.Delay(200).ContinueWith(_ => held.Dispose());
        }
    }

    [Fact]
    public void A_stage_saves_its_preferences_at_its_end_and_takes_its_temporary_folder_along()
    {
        var kept = Directory.CreateTempSubdirectory().FullName;
        using (var run = new Stage(DateTime.UnixEpoch))
        {
            run.Set(new DataFolders(kept));
            run.Get<Preferences>().SetInt("a", 1);
        }

        string temporary;
        using (var run = new Stage(DateTime.UnixEpoch))
        {
            run.Get<Preferences>().SetInt("a", 1);
            temporary = run.Get<DataFolders>().Persistent;
        }

        Assert.Equal(1, new Preferences(Path.Combine(kept, "preferences.json")).GetInt("a"));
        Assert.False(Directory.Exists(temporary));
        Directory.Delete(kept, recursive: true);
    }
}

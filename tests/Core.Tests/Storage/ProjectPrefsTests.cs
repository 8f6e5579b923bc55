using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class ProjectPrefsTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly List<string> log = [];

    public ProjectPrefsTests() => stage.Logged += entry => log.Add(entry.Text);

    private string File => Path.Combine(stage.Get<DataFolders>().Persistent, "projectprefs.json");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_setting_keeps_its_first_default_and_its_kind()
    {
        Assert.Equal(5, ProjectPrefs.GetInt("a", 5));
        ProjectPrefs.SetBool("b", true);
        var again = new ProjectPrefsAtPath(File);

        Assert.Equal(5, again.GetInt("a", 7));
        Assert.True(again.GetBool("b", false));
        Assert.Throws<InvalidCastException>(() => again.GetFloat("a", 1));
        Assert.Throws<InvalidCastException>(() => again.SetFloat("a", 1));
        Assert.Throws<NotImplementedException>(() => again.GetString("s", null!));

        again.DeleteKey("a");
        again.DeleteKey("a");
        Assert.Single(log);
        Assert.False(new ProjectPrefsAtPath(File).HasKey("a"));
    }

    [Fact]
    public void A_repeated_key_counts_once_and_hides_no_other()
    {
        System.IO.File.WriteAllText(
            File,
            """{"version":1,"intData":[{"key":"a","value":1},{"key":"a","value":2},{"key":"b","value":3}]}"""
        );
        Assert.Equal((1, 3), (ProjectPrefs.GetInt("a", 0), ProjectPrefs.GetInt("b", 0)));
        Assert.Single(log);
    }

    [Fact]
    public void Null_counts_as_absent_and_infinity_is_kept()
    {
        System.IO.File.WriteAllText(File, """{"intData":null,"boolData":[null,{"key":null},{"key":"b","value":true}]}""");
        var prefs = new ProjectPrefsAtPath(File);
        prefs.SetFloat("far", float.PositiveInfinity);
        prefs.SetInt("a", 1);

        var again = new ProjectPrefsAtPath(File);
        Assert.Equal(
            (1, true, float.PositiveInfinity),
            (again.GetInt("a", 0), again.GetBool("b", false), again.GetFloat("far", 0))
        );
    }

    [Fact]
    public void A_newer_file_is_left_alone_and_a_damaged_one_kept_aside()
    {
        System.IO.File.WriteAllText(File, """{"version":2}""");
        var newer = new ProjectPrefsAtPath(File);
        Assert.Throws<InvalidOperationException>(() => newer.SetInt("a", 1));
        Assert.Throws<InvalidOperationException>(newer.DeleteAll);
        Assert.Equal("""{"version":2}""", System.IO.File.ReadAllText(File));

        foreach (var (damaged, aside) in new[] { ("{", ".damaged"), ("null", ".damaged2") })
        {
            System.IO.File.WriteAllText(File, damaged);
            Assert.Equal(1, new ProjectPrefsAtPath(File).GetInt("a", 1));
            Assert.Equal(damaged, System.IO.File.ReadAllText(File + aside));
        }
    }
}

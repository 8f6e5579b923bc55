using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Tessaro.Core.Tests;

public sealed class LocalizationTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly List<string> errors = [];

    private readonly LocalizationLibrary english = LocalizationLibrary.FromCsv(
        "English",
        "English",
        "id,text\ngreeting,\"Hello {0}\\nof {1}\"\nempty,\nbroken,{0} of {\n"
    );

    public LocalizationTests()
    {
        stage.Logged += entry => errors.Add(entry.Text);
        var german = new LocalizationLibrary("German", "Deutsch", new Dictionary<string, string> { ["greeting"] = "Hallo" });
        var languages = new LocalizationRuntime(new LocalizationMetaData(english, german));
        LocalizationManager.Initialize(languages);
        languages.SetLibrary(german);
        languages.SetLibrary(english);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_text_is_shown_in_the_chosen_language_with_its_placeholders_and_lines()
    {
        Assert.Equal("Hello 3\nof 10", new LocalizableString("greeting").FormatLocalized(3, 10));

        var languages = LocalizationManager.instance;
        languages.SetLibrary(
            new LocalizationLibrary("German", "Deutsch", new Dictionary<string, string> { ["greeting"] = "Hallo" })
        );
        Assert.Equal("Hallo", new LocalizableString("greeting"));
        Assert.Equal("Deutsch", languages.currentLanguage);

        languages.SetLibrary(english); // its texts are still there
        Assert.StartsWith("Hello", new LocalizableString("greeting"));
    }

    [Fact]
    public void A_missing_text_says_so_or_stays_empty()
    {
        foreach (var id in new[] { "missing", "empty", "Greeting", null })
            Assert.Equal("MISSING LOCALIZATION", new LocalizableString(id));
        Assert.Equal("MISSING LOCALIZATION", (LocalizableString?)null);

        english.allowEmptyStrings = true;
        Assert.Equal("", new LocalizableString("missing"));
    }

    [Fact]
    public void A_broken_placeholder_is_reported_and_the_text_shown_as_it_stands()
    {
        Assert.Equal("{0} of {", new LocalizableString("broken").FormatLocalized(1));
        Assert.Contains("broken", Assert.Single(errors));
    }

    [Fact]
    public void Languages_are_found_by_either_name()
    {
        var languages = LocalizationManager.instance.metaData;
        Assert.Equal("Deutsch", languages.GetDisplayName("German"));
        Assert.Equal("German", languages.GetLibrary("Deutsch"));
        Assert.Null(languages.GetLibrary("German"));
    }

    [Theory]
    [InlineData(null, "English")]
    [InlineData("German", "German")]
    [InlineData("Martian", "English")]
    public void The_chosen_language_counts_as_long_as_there_is_one(string? chosen, string library)
    {
        if (chosen is not null)
            stage.Get<Preferences>().SetString("languageLibrary", chosen);
        Assert.Equal(library, LocalizationManager.GetChosenLibrary(LocalizationManager.instance.metaData));
    }

    [Theory]
    [InlineData("id,text\na,b,c\n")]
    [InlineData("id,text\na,b\na,c\n")]
    public void A_damaged_table_is_refused_by_name(string table) =>
        Assert.StartsWith(
            "Martian",
            Assert.Throws<InvalidDataException>(() => LocalizationLibrary.FromCsv("Martian", "", table)).Message
        );
}

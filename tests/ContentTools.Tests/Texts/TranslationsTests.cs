namespace Vantor.ContentTools.Tests;

public sealed class TranslationsTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("alley-translations-").FullName;
    private readonly ContentBuild build;
    private readonly TextTable english = new();

    public TranslationsTests()
    {
        build = new ContentBuild(folder, Path.Combine(folder, "out"));
        english.AddTable(Write("english/common.csv", "id,text", "Hello,Hello", "Count,{0} of {1}", "Bye,Bye"));
        english.AddStory([
            new StoryScene(1, "Episode1Seq001", "EpisodeStart", "scene")
            {
                Lines = { new StoryLine(2, "Fox", "Happy", "Ahead", "A company!") },
            },
        ]);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Each_folder_with_texts_is_a_language_that_has_English_where_it_lacks_a_text()
    {
        Write("german/common.csv", "id,text", "Hello,Grüß dich", "Bye,");
        Write("German/story.csv", "id,text", "Episode1Seq001Frame01.text,Eine Firma!");
        Directory.CreateDirectory(Path.Combine(folder, "texts/french"));

        var (name, texts) = Assert.Single(Translations.Read(build, english));

        Assert.True(build.Report.isSuccess, build.Report.Summary().ToString());
        Assert.Equal("German", name);
        Assert.Equal(
            ["Grüß dich", "{0} of {1}", "Bye", "Eine Firma!"],
            new[] { "Hello", "Count", "Bye", "Episode1Seq001Frame01.text" }.Select(id => texts[id])
        );
    }

    [Theory]
    [InlineData("Helo,Hallo", "Helo: English has no text with this id. Did you mean \"Hello\"?")]
    [InlineData("Count,{0} von {2}", "Count: the English text has no value {2}")]
    [InlineData("Hello,Hallo,Hi", "Hello: a row is an id and its text")]
    [InlineData("Episode1Seq001Frame01.text,{long}", "Episode1Seq001Frame01.text: has more than 135 characters")]
    public void A_translation_that_English_has_no_place_for_is_named(string row, string named)
    {
        Write("german/common.csv", "id,text", "Bye,Tschüss", row.Replace("{long}", new string('a', 136)));

        Translations.Read(build, english);

        Assert.Contains($"common.csv(3): error : {named}", build.Report.Report().ToString());
    }

    [Fact]
    public void A_text_in_the_row_of_the_columns_names_is_named()
    {
        Write("german/common.csv", "Hello,Hallo");

        Translations.Read(build, english);

        Assert.Contains("common.csv(1): error : the first row names the columns", build.Report.Report().ToString());
    }

    private string Write(string table, params string[] rows)
    {
        var file = Path.Combine(folder, "texts", table);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllLines(file, rows);
        return file;
    }
}

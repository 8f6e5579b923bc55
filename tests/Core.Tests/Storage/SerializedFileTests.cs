using Tessaro.Engine;

namespace Tessaro.Core.Tests;

public sealed class SerializedFileTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly string folder = Path.Combine(Directory.CreateTempSubdirectory().FullName, "files");
    private readonly List<string> errors = [];

    public SerializedFileTests() => stage.Logged += entry => errors.Add(entry.Text);

    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(Path.GetDirectoryName(folder)!, recursive: true);
    }

    [Fact]
    public void A_missing_file_is_made_and_a_record_comes_back()
    {
        Assert.Equal("", new SerializedFile<Note>(folder, "empty").Load()!.text);

        var file = new SerializedFile<Note>(folder, "note");
        Assert.Equal("new", file.Load(() => new Note { text = "new" })!.text);
        Assert.Equal("{\n  \"text\": \"new\"\n}", File.ReadAllText(file.Path).ReplaceLineEndings("\n"));

        Assert.True(file.Save(new Note { text = "a \"quoted\" word" }));
        Assert.Equal("a \"quoted\" word", new SerializedFile<Note>(folder, "note").Load(() => new Note())!.text);
    }

    [Theory]
    [InlineData("{\"text\": \"say “hi” to ’em\"}", "say \"hi\" to 'em")]
    [InlineData("{“text”: “say \"hi\"”}", "say \"hi\"")]
    [InlineData("{\"text\": \"a \\\"b\\\" “c”\"}", "a \"b\" \"c\"")]
    public void Typographic_quotes_do_no_harm(string json, string text)
    {
        var file = new SerializedFile<Note>(folder, "note");
        file.WriteData(json);
        Assert.Equal(text, file.Load()!.text);
        Assert.Empty(errors);
    }

    [Fact]
    public void A_damaged_file_is_reported_and_moved_aside_only_by_who_saves_there()
    {
        var file = new SerializedFile<Note>(folder, "note");
        file.WriteData("{\"text\": ");
        Assert.Equal("new", file.Load(() => new Note { text = "new" })!.text);

        Assert.Equal("{\"text\": ", File.ReadAllText(file.Path));
        Assert.Contains(file.Path, Assert.Single(errors));

        Assert.True(file.Save(new Note { text = "later" }));
        Assert.Equal("later", file.Load()!.text);
        Assert.Equal("{\"text\": ", File.ReadAllText(file.Path + ".damaged"));
    }

    [Fact]
    public void An_enciphered_file_hides_its_text_and_refuses_changes()
    {
        var file = new EncryptedSerializedFile<Note>(folder, "secret", "phrase", "key");
        file.Save(new Note { text = "treasure" });
        Assert.Equal("treasure", file.Load()!.text);

        var text = File.ReadAllText(file.Path);
        Assert.DoesNotContain("treasure", text);
        file.WriteData(text.Replace("\"data\":\"", "\"data\":\"AAAA"));
        Assert.Null(file.Load());
        Assert.Contains("Invalid signature in encrypted file", Assert.Single(errors));
    }

    [Fact]
    public void A_folder_knows_its_files()
    {
        var texts = SerializedDirectory<StringFile, string>.GetInstance(folder);
        Assert.True(texts.IsEmpty);
        Assert.True(texts.AddFile("a", "first “text”"));
        Assert.True(texts.AddFile("b", "second"));
        Assert.False(texts.AddFile("a", "again"));
        Assert.False(texts.AddFile("serialized_directory", "index"));

        texts = SerializedDirectory<StringFile, string>.GetInstance(folder);
        Assert.Equal("first \"text\"", texts.GetSerializableFile("a")!.Load());
        File.Delete(Path.Combine(folder, "a.json"));
        Assert.Equal(["a"], texts.GetMissingFiles());
        texts.DeleteFile("a"); // it is gone already
        Assert.Equal(["b"], texts);
    }

    [Fact]
    public void A_record_that_refers_to_an_engine_object_can_be_read_again()
    {
        var file = new SerializedFile<Cage>(folder, "cage");
        file.Save(new Cage { size = 2, singer = new SerializedInterface<ISinger>(new SceneObject("bird").Add<Bird>()) });

        var cage = file.Load()!;
        Assert.Equal((2, null), (cage.size, cage.singer!.AsInteface()));
    }

    [Theory]
    [InlineData("../note")]
    [InlineData("..")]
    [InlineData("a\\b")]
    [InlineData("")]
    public void A_name_cannot_lead_out_of_its_folder(string name) =>
        Assert.Throws<ArgumentException>(() => new SerializedFile<Note>(folder, name));

    private interface ISinger;

    private sealed class Bird : Component, ISinger;

    private sealed class Cage
    {
        public int size;
        public SerializedInterface<ISinger>? singer;
    }

    private sealed class Note
    {
        public string text = "";

        public int Length => text.Length;
    }
}

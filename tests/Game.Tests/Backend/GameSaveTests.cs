/*
 * Checks how VantorGameSave turns numbers into text, changes the kind of a value when it is read
 * or set, and writes and reads its binary form. xUnit builds the class anew for each case, so the
 * shared save starts empty every time. GetIterator gives the key and text pairs that the tests
 * compare.
 */
namespace Vantor.Tests;

public sealed class GameSaveTests
{
    private readonly VantorGameSave save = new();

    [Theory]
    [InlineData(0.1, "0.1")]
    [InlineData(1e15, "1E+15")]
    [InlineData(123456789012345678d, "1.2345678901234568E+17")]
    [InlineData(0.00001, "1E-05")]
    [InlineData(2.5, "2.5")]
    [InlineData(1.0000000000000002, "1.0000000000000002")]
    [InlineData((double)0.1f, "0.10000000149011612")]
    public void Numbers_have_the_shortest_text_that_reads_back_the_same(double value, string text) =>
        Assert.Equal(text, VantorGameSave.FormatVantorDoubleSave(value));

    [Fact]
    public void Reading_an_absent_key_stores_its_default_for_the_server_to_see()
    {
        Assert.Equal(7, save.GetInt("b", 7));
        save.GetBool("_", false);
        save.GetDouble("B", 2.5);

        // Pairs come in ordinal order of their keys: B is 66, the underscore 95 and b 98. The
        // three reads stored these defaults without making the save dirty.
        Assert.Equal([new("B", "2.5"), new("_", "false"), new("b", "7")], save.GetIterator());
        Assert.False(save.isDirty);
    }

    [Fact]
    public void An_amount_stays_a_real_number_however_it_arrives()
    {
        save.SetLong("amount", 500);
        Assert.Equal(500, save.GetDouble("amount", 0));

        save.SetLong("amount", 5);
        save.SetString("text", "2.5");

        Assert.Equal(5, save.GetDouble("amount", 0));
        Assert.Equal(2.5, save.GetDouble("text", 0));
        // GetDouble has turned the stored text into a double, so the same key can't be read as
        // text any more, and the amount can't be read as a long.
        Assert.Throws<ArgumentException>(() => save.GetString("text", ""));
        Assert.Throws<ArgumentException>(() => save.GetLong("amount", 0));
    }

    [Fact]
    public void A_missing_text_is_kept_as_an_empty_one()
    {
        save.SetString("text", null!);

        Assert.Equal("", save.GetString("text", "another"));
    }

    [Fact]
    public void Removing_a_key_as_another_kind_leaves_its_value_and_its_text()
    {
        save.SetDouble("amount", 3);
        // No int is stored under this key, so the call must change neither the double nor its
        // listed text.
        save.RemoveIntKey("amount");

        Assert.Equal([new("amount", "3")], save.GetIterator());

        save.RemoveDoubleKey("amount");
        Assert.Empty(save.GetIterator());
    }

    [Fact]
    public void The_binary_form_reads_back_and_notices_a_wrong_end()
    {
        save.SetDouble("d", 1.5);
        save.SetLong("l", long.MaxValue);
        save.SetString("s", "Käse");
        save.SetBool("b", true);
        var file = Written(save);

        var loaded = new VantorGameSave();
        loaded.Load(new MemoryStream(file));

        Assert.Equal(save.GetIterator(), loaded.GetIterator());
        // Without values the file is 16 zero bytes and the four-byte ending.
        Assert.Equal([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0x94, 0xCD, 0x04, 0x01], Written(new VantorGameSave()));
        // The reader is given another file end than the writer used, which makes Load throw.
        Assert.Throws<CorruptedFileException>(() => new VantorGameSave(1).Load(new MemoryStream(file)));
    }

    private static byte[] Written(VantorGameSave save)
    {
        var stream = new MemoryStream();
        save.Save(stream);
        return stream.ToArray();
    }
}

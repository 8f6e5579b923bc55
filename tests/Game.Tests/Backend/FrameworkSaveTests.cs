/*
 * Checks the framework's two key-value saves by writing them into memory and comparing bytes,
 * listed texts and values read back. Written runs Save and returns the bytes, and Texts lists the
 * pairs as key and value. The order of calls matters with the Diff save, since writing it also
 * marks its changes as done.
 */
using Tessaro.Services.GameSave;

namespace Vantor.Tests;

public sealed class FrameworkSaveTests
{
    /// <summary>
    /// 24 zero bytes and a four-byte ending, 28 in all: what a save with nothing to write gives.
    /// </summary>
    private static readonly byte[] Empty = [.. new byte[24], 0x94, 0xCD, 0x04, 0x01];

    [Fact]
    public void Values_of_six_kinds_read_back()
    {
        var save = new Tessaro.Services.GameSave.KeyValueGameSave();
        Assert.Equal(Empty, Written(save));

        save.SetInt("i", -1);
        save.SetFloat("f", 0.1f);
        save.SetDouble("d", 1.0 / 3);
        save.SetLong("l", long.MaxValue);
        save.SetString("s", "Käse");
        save.SetBool("b", true);
        Assert.Equal(["b True", "d 0.333333333333333", "f 0.1", "i -1", "l 9223372036854775807", "s Käse"], Texts(save));

        var loaded = new Tessaro.Services.GameSave.KeyValueGameSave();
        loaded.Load(new MemoryStream(Written(save)));
        Assert.Equal(Texts(save), Texts(loaded));
        // The text of d stops at 15 digits, but the binary form returns the exact double.
        Assert.Equal((1.0 / 3, 0.1f, false), (loaded.GetDouble("d", 0), loaded.GetFloat("f", 0), loaded.isDirty));
        Assert.Throws<CorruptedFileException>(() => new DiffKeyValueGameSave(1).Load(new MemoryStream(Written(save))));
    }

    [Fact]
    public void Only_what_changed_is_written_again()
    {
        var save = new DiffKeyValueGameSave();
        save.SetInt("a", 1);
        save.SetInt("a", 1);
        save.SetInt("b", 2);
        // 28 bytes as in an empty save and six for each int; setting a to 1 twice counts once.
        Assert.Equal(28 + 2 * 6, Written(save).Length);
        Assert.Equal(Empty, Written(save));

        save.SetInt("a", 3);
        Assert.Equal(["a 3", "b 2"], Texts(save));
        Assert.True(save.isDirty);

        // The 3 was never written, and removing the key drops that pending change too.
        save.RemoveIntKey("a");
        Assert.Equal(Empty, Written(save));
        Assert.Equal(7, save.GetInt("a", 7));
    }

    private static IEnumerable<string> Texts(TypedGameSave save) => save.GetIterator().Select(pair => $"{pair.Key} {pair.Value}");

    private static byte[] Written(TypedGameSave save)
    {
        var stream = new MemoryStream();
        save.Save(stream);
        return stream.ToArray();
    }
}

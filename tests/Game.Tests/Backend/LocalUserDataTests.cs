/*
 * Follows a player's local record from a change in memory to the file and back through a new
 * LocalUserData. Open ties the record to an update manager, so that a step of the stage writes
 * what has changed. The currency record Cash must be in the records before its saved data is asked
 * for.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class LocalUserDataTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly DataManager records = new();
    private readonly string file;

    public LocalUserDataTests()
    {
        file = Path.Combine(stage.Get<DataFolders>().Persistent, "player");
        records.Load(null);
        records.AddData("Cash", new VantorSimpleCurrencyData { id = "Cash" });
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_change_is_in_the_file_at_the_end_of_its_frame()
    {
        var player = Open(new VantorGameSave());
        // Opening without a file already writes one: 20 bytes, the size of an empty save.
        Assert.Equal(20, new FileInfo(file).Length);

        player.contentId = "Main";
        ((CurrencySavedData)player.GetSavedData<ICurrencyData>("Cash", records)).SetAmount(5);
        stage.Step(0.1);
        var written = File.GetLastWriteTimeUtc(file);
        stage.Step(0.1);
        // Nothing changed in the second frame, so the file must not be written again.
        Assert.Equal(written, File.GetLastWriteTimeUtc(file));
        Assert.Contains("Main|Cash.amount: 5", File.ReadAllText(file + ".readable"));

        var returned = Open(new VantorGameSave());
        Assert.Equal(
            ("Main", 5),
            (returned.contentId, ((CurrencySavedData)returned.GetSavedData<ICurrencyData>("Cash", records)).amount)
        );
        Assert.Throws<CorruptedFileException>(() => Open(new VantorGameSave(fileEnd: 1)));
    }

    private LocalUserData Open(VantorGameSave save)
    {
        var player = new LocalUserData(save, file);
        player.Load(new SceneObject("updates").Add(new VantorGlobalUpdateManager()), null);
        return player;
    }
}

using System.Threading;
using System.Threading.Tasks;
using Vantor.Desktop;

namespace Vantor.Play;

public sealed class SecondStartTests
{
    [Fact]
    public void A_second_start_shows_the_first_ones_window_and_notices_when_it_hangs()
    {
        var path = Directory.CreateTempSubdirectory("second-").FullName;
        var shown = 0;
        var hangs = new TaskCompletionSource();
        using (new SecondStart(path, () => ++shown == 2 ? hangs.Task : Task.CompletedTask))
        {
            Assert.True(SecondStart.ShowFirst(path));
            Assert.False(SecondStart.ShowFirst(path));
            hangs.SetResult();
            Assert.True(SecondStart.ShowFirst(path + Path.DirectorySeparatorChar)); // it has come round
        }

        Assert.Equal(3, shown);
        Directory.Delete(path, recursive: true);
    }

    /// <summary>As when a player double-clicks twice. Nobody finds the game open at first.</summary>
    [Fact]
    public async Task Of_three_starts_at_once_one_plays_and_the_others_show_its_window()
    {
        var path = Directory.CreateTempSubdirectory("second-").FullName;
        var shown = 0;
        SecondStart? first = null;
        var folders = await Task.WhenAll(Enumerable.Range(0, 3).Select(_ => Task.Run(Start)));
        Assert.Equal((1, 2), (folders.Count(folder => folder is not null), shown));
        first!.Dispose();
        foreach (var folder in folders)
            folder?.Dispose();
        Directory.Delete(path, recursive: true);

        PlayerFolder? Start()
        {
            var folder = SecondStart.OpenFolder(path);
            if (folder is null)
                return null;

            Thread.Sleep(300); // until there is a window
            first = new SecondStart(path, () =>
            {
                shown++;
                return Task.CompletedTask;
            });
            return folder;
        }
    }

    /// <summary>A game whose server is away waits five seconds for it before it ends.</summary>
    [Fact]
    public async Task A_start_right_after_the_window_was_closed_waits_until_that_game_has_saved()
    {
        var path = Directory.CreateTempSubdirectory("second-").FullName;
        var closing = new PlayerFolder(path);
        var line = new SecondStart(path, () => new TaskCompletionSource().Task);
        var start = Task.Run(() => SecondStart.OpenFolder(path));
        await Task.Delay(TimeSpan.FromSeconds(6));
        line.Dispose();
        closing.Dispose();

        using (var folder = await start)
            Assert.NotNull(folder);
        Directory.Delete(path, recursive: true);
    }

    [Fact]
    public void A_second_start_finds_the_window_also_if_its_folder_is_named_by_a_link()
    {
        var place = Directory.CreateTempSubdirectory("second-").FullName;
        var data = Directory.CreateDirectory(Path.Combine(place, "disk", "Alley")).FullName;
        var link = Directory.CreateSymbolicLink(Path.Combine(place, "games"), Path.Combine(place, "disk")).FullName;
        using (new SecondStart(data, () => Task.CompletedTask))
            Assert.True(SecondStart.ShowFirst(Path.Combine(link, "Alley")));

        Directory.Delete(place, recursive: true);
    }
}

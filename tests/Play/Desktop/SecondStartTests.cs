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

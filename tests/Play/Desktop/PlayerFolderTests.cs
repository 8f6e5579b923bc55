using System.Threading.Tasks;
using Vantor.Desktop;

namespace Vantor.Play;

public sealed class PlayerFolderTests
{
    [Fact]
    public void Only_one_program_at_a_time_plays_a_game()
    {
        var path = Directory.CreateTempSubdirectory("player-").FullName;
        using (new PlayerFolder(path))
        {
            Assert.True(PlayerFolder.IsInUse(path));
            Assert.Contains("another window", Assert.ThrowsAny<IOException>(() => new PlayerFolder(path)).Message);
        }

        Assert.False(PlayerFolder.IsInUse(path));
        new PlayerFolder(path).Dispose();
        Directory.Delete(path, recursive: true);
    }

    /// <summary>As a backup or a virus scanner does.</summary>
    [Theory]
    [InlineData("running")]
    [InlineData("running.too")]
    [InlineData("players.db")]
    public void A_file_that_another_program_holds_is_waited_for_and_then_named(string name)
    {
        var path = Directory.CreateTempSubdirectory("player-").FullName;
        var file = Path.Combine(path, name);
        using (var other = Hold(file))
        {
            Assert.Contains($"Another program is using {file}", Assert.Throws<IOException>(() => new PlayerFolder(path)).Message);
            _ = Task.Delay(200).ContinueWith(_ => other.Dispose());
            new PlayerFolder(path).Dispose();
        }

        using (Hold(Path.Combine(path, "players.db.copy"))) // the game can do without
            new PlayerFolder(path).Dispose();
        Directory.Delete(path, recursive: true);

        static FileStream Hold(string file) => new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
    }

    [Fact]
    public void A_folder_that_takes_no_new_file_is_not_blamed_on_another_window()
    {
        if (OperatingSystem.IsWindows() || Environment.IsPrivilegedProcess)
            return; // neither is stopped by a folder's mode

        var path = Directory.CreateTempSubdirectory("player-").FullName;
        new PlayerFolder(path).Dispose();
        File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Assert.Contains("can't be written", Assert.Throws<IOException>(() => new PlayerFolder(path)).Message);
        File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserExecute | UnixFileMode.UserWrite);
        Directory.Delete(path, recursive: true);
    }

    [Fact]
    public void A_read_only_save_is_named()
    {
        if (!OperatingSystem.IsWindows() && Environment.IsPrivilegedProcess)
            return; // may write it all the same

        var path = Directory.CreateTempSubdirectory("player-").FullName;
        var save = new FileInfo(Path.Combine(path, "players.db"));
        save.Create().Dispose();
        save.IsReadOnly = true;
        Assert.Contains(save.FullName, Assert.Throws<IOException>(() => new PlayerFolder(path)).Message);
        save.IsReadOnly = false;
        new PlayerFolder(path).Dispose();
        Directory.Delete(path, recursive: true);
    }

    [Fact]
    public void A_place_that_cant_be_a_folder_is_named()
    {
        var file = Path.GetTempFileName();
        Assert.Contains(file, Assert.Throws<IOException>(() => new PlayerFolder(file)).Message);
        File.Delete(file);
    }
}

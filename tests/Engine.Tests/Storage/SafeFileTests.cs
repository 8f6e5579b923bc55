namespace Tessaro.Engine.Tests;

public sealed class SafeFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("safe-file-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_file_that_cant_take_its_place_is_removed()
    {
        var taken = Directory.CreateDirectory(Path.Combine(folder, "save")).FullName;
        Assert.ThrowsAny<Exception>(() => SafeFile.Write(taken, [1, 2, 3]));

        Assert.Equal([taken], Directory.GetFileSystemEntries(folder));
    }

    [Fact]
    public void What_somebody_else_is_writing_is_left_alone()
    {
        var path = Path.Combine(folder, "save");
        using (var other = File.Create(path + ".new"))
        {
            other.WriteByte(7);
            Assert.Throws<IOException>(() => SafeFile.Write(path, [1, 2, 3]));
        }

        Assert.Equal([7], File.ReadAllBytes(path + ".new"));
    }
}

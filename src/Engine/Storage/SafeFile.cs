namespace Tessaro.Engine;

/// <summary>Files that are either the old ones or the new ones, whenever the power goes.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var fresh = path + ".new";
        var file = File.Create(fresh); // outside of the try: a file that another program is writing must not be deleted
        try
        {
            using (file)
            {
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }

            File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            File.Delete(fresh); // an incomplete file is of no use, and takes up room on a full disk
            throw;
        }
    }

    /// <summary>Moves a damaged file out of the way, beside its place, and says where it is now.</summary>
    public static string PutAside(string path)
    {
        var aside = $"{path}.damaged";
        for (var number = 2; File.Exists(aside); number++)
            aside = $"{path}.damaged{number}";

        File.Move(path, aside);
        return aside;
    }
}

using System.IO.Compression;

namespace Tessaro.Engine;

/// <summary>
/// The files of a packed bundle, a plain ZIP archive. Its entries are only ever read by their names into memory, never
/// written anywhere; sizes are checked before anything is unpacked, hashes after.
/// </summary>
internal sealed class ArchiveFiles : IBundleFiles
{
    private const int LargestFile = 256 << 20;

    private readonly object gate = new(); // textures may be decoded on another thread
    private readonly ZipArchive archive;
    private readonly string name;
    private Dictionary<string, string> hashes = [];

    /// <exception cref="InvalidDataException">This is no archive, or it is damaged.</exception>
    public ArchiveFiles(Stream stream, string name)
    {
        this.name = name;
        try
        {
            archive = new ZipArchive(stream, ZipArchiveMode.Read);
        }
        catch (InvalidDataException exception)
        {
            stream.Dispose();
            throw new InvalidDataException(
                $"The bundle {name} is damaged or incomplete. Download or build it again. ({exception.Message})",
                exception
            );
        }
    }

    public void Expect(IEnumerable<FileEntry> files) => hashes = files.ToDictionary(file => file.name, file => file.hash);

    public byte[] Read(string file)
    {
        lock (gate)
        {
            try
            {
                var bytes = Unpack(file);
                if (hashes.TryGetValue(file, out var hash) && hash != BundleHash.Of(bytes))
                {
                    throw new InvalidDataException("its hash is wrong");
                }

                return bytes;
            }
            catch (Exception exception) when (exception is InvalidDataException or IOException or ObjectDisposedException)
            {
                throw new InvalidDataException(
                    $"{file} in the bundle {name} can't be read: {exception.Message}. Download or build the bundle again.",
                    exception
                );
            }
        }
    }

    public void Dispose()
    {
        lock (gate)
            archive.Dispose();
    }

    private byte[] Unpack(string file)
    {
        var entry = archive.GetEntry(file) ?? throw new InvalidDataException("it is missing");
        if (entry.Length > LargestFile)
            throw new InvalidDataException($"it claims to have {entry.Length} bytes");

        var bytes = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(bytes);
        return bytes;
    }
}

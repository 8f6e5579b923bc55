namespace Tessaro.Engine;

/// <summary>A sound as it was delivered: WAV or Ogg Vorbis. Playing it decodes it piece by piece.</summary>
public sealed class SoundClip
{
    /// <summary>A WAV file without a sample.</summary>
    private static readonly byte[] Silence =
    [
        .. "RIFF"u8,
        36,
        0,
        0,
        0,
        .. "WAVEfmt "u8,
        16,
        0,
        0,
        0,
        1,
        0,
        1,
        0,
        0x40,
        0x1F,
        0,
        0,
        0x80,
        0x3E,
        0,
        0,
        2,
        0,
        16,
        0,
        .. "data"u8,
        0,
        0,
        0,
        0,
    ];

    private readonly byte[] file;

    /// <param name="name">The sound's id: the file's name without its ending.</param>
    /// <exception cref="InvalidDataException">The file is damaged or of another format; the message names the clip.</exception>
    public SoundClip(string name, byte[] file)
    {
        Name = name;
        this.file = file;
        using var samples = Open();
        Length = (float)samples.Frames / samples.Rate;
    }

    public string Name { get; }

    /// <summary>In seconds.</summary>
    public float Length { get; }

    public static SoundClip Load(string path) => new(Path.GetFileNameWithoutExtension(path), File.ReadAllBytes(path));

    public override string ToString() => Name;

    /// <summary>Stands in for a clip that can't be played.</summary>
    internal static SoundClip Silent(string name) => new(name, Silence);

    /// <summary>A fresh reader at the clip's start.</summary>
    internal ISampleReader Open()
    {
        try
        {
            return file.AsSpan().StartsWith("OggS"u8) ? new VorbisSamples(file) : new WaveSamples(file);
        }
        catch (Exception exception) when (exception is not OutOfMemoryException)
        {
            throw new InvalidDataException(
                $"The sound {Name} can't be played: {exception.Message} Build it again from its source.",
                exception
            );
        }
    }
}

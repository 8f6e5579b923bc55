using System.Buffers.Binary;
using NVorbis;

namespace Tessaro.Engine;

/// <summary>The decoded samples of a clip, from start to end. A frame is one sample for each channel.</summary>
internal interface ISampleReader : IDisposable
{
    int Channels { get; }

    /// <summary>Frames a second.</summary>
    int Rate { get; }

    long Frames { get; }

    /// <returns>How many samples were written; 0 at the end.</returns>
    int Read(Span<float> samples);

    void Rewind();
}

/// <summary>Uncompressed 16-bit WAV, the form of all short effects.</summary>
internal sealed class WaveSamples : ISampleReader
{
    private readonly ReadOnlyMemory<byte> data;
    private int position;

    public WaveSamples(byte[] file)
    {
        if (file.Length < 12 || !file.AsSpan().StartsWith("RIFF"u8) || !file.AsSpan(8).StartsWith("WAVE"u8))
            throw new InvalidDataException("it is neither WAV nor Ogg Vorbis.");

        var format = Chunk(file, "fmt "u8).Span;
        if (
            format.Length < 16
            || BinaryPrimitives.ReadInt16LittleEndian(format) != 1
            || BinaryPrimitives.ReadInt16LittleEndian(format[14..]) != 16
        )
            throw new InvalidDataException("only 16-bit PCM is supported.");

        Channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        Rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        if (Channels is not (1 or 2) || Rate is < 8000 or > 192000)
            throw new InvalidDataException($"{Channels} channels at {Rate} Hz are not supported.");

        data = Chunk(file, "data"u8);
    }

    public int Channels { get; }

    public int Rate { get; }

    public long Frames => data.Length / 2 / Channels;

    public int Read(Span<float> samples)
    {
        var count = Math.Min(samples.Length, data.Length / 2 - position);
        var source = data.Span[(position * 2)..];
        for (var i = 0; i < count; i++)
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(source[(i * 2)..]) / 32768f;

        position += count;
        return count;
    }

    public void Rewind() => position = 0;

    public void Dispose() { }

    private static ReadOnlyMemory<byte> Chunk(byte[] file, ReadOnlySpan<byte> id)
    {
        for (var place = 12L; place + 8 <= file.Length; )
        {
            var size = BinaryPrimitives.ReadUInt32LittleEndian(file.AsSpan((int)place + 4));
            var start = place + 8;
            if (file.AsSpan((int)place, 4).SequenceEqual(id))
            {
                if (start + size > file.Length)
                    throw new InvalidDataException("its end is missing.");

                return file.AsMemory((int)start, (int)size);
            }

            place = start + size + size % 2;
        }

        throw new InvalidDataException("a part of it is missing.");
    }
}

internal sealed class VorbisSamples(byte[] file) : ISampleReader
{
    private readonly VorbisReader reader = new(new MemoryStream(file));

    public int Channels => reader.Channels;

    public int Rate => reader.SampleRate;

    public long Frames => reader.TotalSamples;

    public int Read(Span<float> samples) => reader.ReadSamples(samples);

    public void Rewind() => reader.SeekTo(0);

    public void Dispose() => reader.Dispose();
}

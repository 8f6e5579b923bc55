using NVorbis;

namespace Tessaro.Engine;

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

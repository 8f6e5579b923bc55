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

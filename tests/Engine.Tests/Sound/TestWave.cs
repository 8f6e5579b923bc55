namespace Tessaro.Engine.Tests;

internal static class TestWave
{
    private const int Rate = 8000;

    /// <summary>A mono WAV file that holds one level throughout.</summary>
    public static byte[] Make(float seconds, float level = 0)
    {
        var size = (int)(seconds * Rate) * 2;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Rate);
        writer.Write(Rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        for (var i = 0; i < size / 2; i++)
            writer.Write((short)(level * 32767));
        return file.ToArray();
    }
}

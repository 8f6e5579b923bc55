using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>A typeface for both libraries that need it: HarfBuzz chooses and places the glyphs, Skia draws them.</summary>
internal sealed class Typeface
{
    public Typeface(SKTypeface skia)
    {
        using var stream = skia.OpenStream(out var index);
        var file = Marshal.AllocHGlobal(stream.Length); // HarfBuzz reads in it as long as the process lives
        stream.Read(file, stream.Length);
        using var blob = new Blob(file, stream.Length, MemoryMode.ReadOnly);
        using var face = new Face(blob, index);
        Skia = skia;
        Shapes = new Font(face);
        Shapes.SetFunctionsOpenType();
        UnitsPerEm = face.UnitsPerEm;
    }

    public SKTypeface Skia { get; }

    public Font Shapes { get; }

    public int UnitsPerEm { get; }

    public bool Has(int character) => Shapes.TryGetGlyph(character, out _);
}

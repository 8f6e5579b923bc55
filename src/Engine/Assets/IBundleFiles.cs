namespace Tessaro.Engine;

/// <summary>Where the bytes of a bundle come from.</summary>
internal interface IBundleFiles : IDisposable
{
    /// <exception cref="InvalidDataException">The file is missing or damaged.</exception>
    byte[] Read(string file);
}

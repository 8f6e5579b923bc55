using Tessaro.Engine;

namespace Vantor;

/// <summary>Graphics that the layer manager moves together. It keeps the two lists, so later additions move too.</summary>
public interface ILayerable
{
    IReadOnlyList<Canvas> GetCanvases();

    IReadOnlyList<Graphic> GetRenderers();
}

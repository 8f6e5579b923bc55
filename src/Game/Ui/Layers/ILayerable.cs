using Tessaro.Engine;

namespace Vantor;

/// <summary>What the layer manager moves as one: it keeps these two lists, so that what joins them later moves along.</summary>
public interface ILayerable
{
    IReadOnlyList<Canvas> GetCanvases();

    IReadOnlyList<Graphic> GetRenderers();
}

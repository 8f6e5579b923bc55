using Tessaro.Engine;

namespace Vantor;

/// <summary>Where a graphic stood in the draw order before it was lifted.</summary>
public readonly record struct HighlightedRendererInfo(Graphic renderer, int sortingOrder, int sortingLayer);

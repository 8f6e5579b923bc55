namespace Tessaro.Engine;

/// <summary>A text to set, with what decides its size.</summary>
internal readonly record struct TextRequest(
    string Text,
    bool HasMarkup,
    float FontSize,
    float Width,
    IReadOnlyList<Picture> Icons
);

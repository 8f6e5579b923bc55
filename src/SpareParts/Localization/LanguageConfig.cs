using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>What the tools note about a language. The running game doesn't read it.</summary>
[Authored]
public sealed class LanguageConfig
{
    [Authored]
    public Colour editorColor { get; set; }

    [Authored]
    public bool enableInBuild { get; set; } = true;

    [Authored]
    public bool allowEmptyStrings { get; set; }

    [Authored]
    public string displayName { get; set; } = "";
}

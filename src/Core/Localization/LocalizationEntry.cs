using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>One text of a language, as its file holds it.</summary>
[Authored]
public sealed class LocalizationEntry
{
    [Authored]
    public string id = "";

    [Authored]
    public string text = "";
}

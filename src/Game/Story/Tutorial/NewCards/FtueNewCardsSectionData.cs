using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueNewCardsSectionData : ViewDataTemplate
{
    /// <summary>The scheme card that every player starts with.</summary>
    [Authored]
    public string schemeCardId { get; private set; } = null!;

    /// <summary>The gang card that every player starts with.</summary>
    [Authored]
    public string gangCardId { get; private set; } = null!;

    [Authored("schemeCardLocId")]
    public LocalizableString localizedSchemeCard { get; private set; } = null!;

    [Authored("gangCardLocId")]
    public LocalizableString localizedGangCard { get; private set; } = null!;
}

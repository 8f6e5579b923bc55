namespace Vantor;

/// <summary>The scheme that the first gang card runs.</summary>
public sealed class FtueNewCardAutomateSection : FtueSchemeRowSection
{
    public void Init(FtueNewCardAutomateSectionData data) =>
        Show(data.spriteSchemeIcon, data.LocalizedAutomate, data.LocalizedSchemeName);
}

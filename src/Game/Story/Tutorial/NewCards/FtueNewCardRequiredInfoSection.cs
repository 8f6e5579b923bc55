namespace Vantor;

/// <summary>The scheme that a gang card opens.</summary>
public sealed class FtueNewCardRequiredInfoSection : FtueSchemeRowSection
{
    public void Init(SchemeViewData scheme, FtueNewCardRequiredInfoSectionData data) =>
        Show(scheme.schemeIconWithBacking, data.localizedTitle, scheme.localizedName);
}

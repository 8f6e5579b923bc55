using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The head of a crate's overview, one for each currency that such crates cost.</summary>
[Authored, ListedViewData]
public sealed class GachaInfoViewData : ViewDataTemplate
{
    [Authored]
    private AssetReferenceSprite _sprite = null!;

    [Authored]
    private LocalizableString nameLocId = null!;

    [Authored]
    public string currencyId { get; private set; } = null!;

    public Picture? sprite => _sprite.asset;

    public string localizedName => nameLocId.GetLocalized();
}

using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class GachaCrateProductDetailsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private AssetReferenceSprite moreInfoIcon = null!;

    public Picture? gachaInfoIcon => moreInfoIcon.asset;
}

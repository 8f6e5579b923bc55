/*
 * Holds the loading dialog's icon, which is null while the reference has no asset.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class LoadingDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private AssetReferenceSprite _loadingIcon = null!;

    public Picture? loadingIcon => _loadingIcon.asset;
}

using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A crate's tile, and what its dialog shows differently.</summary>
[Authored]
public class GachaProductViewData : ProductViewData
{
    [Authored]
    private AssetReferenceSprite? _dialogSprite;

    [Authored]
    private AssetReferenceSprite? _dialogFrame;

    [Authored]
    private AssetReferenceSprite? _dialogDarkenSprite;

    [Authored]
    private LocalizableString? additionalTitleLocId;

    /// <summary>Whether the dialog takes the frame, the edges and the colours from here.</summary>
    [Authored]
    public bool applyCustomDialogData { get; private set; }

    [Authored]
    public Colour? dialogBackgroundColor { get; private set; }

    /// <summary>Of the name on the tile, too.</summary>
    [Authored]
    public Colour? dialogTitleColor { get; private set; }

    /// <summary>The crate, where the dialog doesn't show the tile's picture.</summary>
    public Picture? dialogSprite => _dialogSprite?.asset;

    public Picture? dialogFrame => _dialogFrame?.asset;

    /// <summary>Lies along the edges of the dialog's background.</summary>
    public Picture? dialogDarkenSprite => _dialogDarkenSprite?.asset;

    public string localizedAdditionalTitle => additionalTitleLocId?.GetLocalized() ?? "";
}

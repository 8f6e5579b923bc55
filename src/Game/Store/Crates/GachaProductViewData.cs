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

    /// <summary>The colour of the crate's name, also on the tile.</summary>
    [Authored]
    public Colour? dialogTitleColor { get; private set; }

    /// <summary>The crate's picture in the dialog, if it isn't the tile's.</summary>
    public Picture? dialogSprite => _dialogSprite?.asset;

    public Picture? dialogFrame => _dialogFrame?.asset;

    /// <summary>Lies along the edges of the dialog's background.</summary>
    public Picture? dialogDarkenSprite => _dialogDarkenSprite?.asset;

    public string localizedAdditionalTitle => additionalTitleLocId?.GetLocalized() ?? "";
}

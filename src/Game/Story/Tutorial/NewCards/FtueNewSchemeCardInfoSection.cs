/*
 * Shows which card opens a scheme, by a title, the character's name and a small card. Init fills
 * the labels first and then layers the card into the section.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Who opens a new scheme.</summary>
public sealed class FtueNewSchemeCardInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleLabel = null!;

    [Authored]
    private Label characterNameLabel = null!;

    [Authored]
    private MiniCardView miniCardView = null!;

    public void Init(FtueNewSchemeCardInfoSectionData data, VantorCurrency opener, ScreenServices services)
    {
        titleLabel.Text = data.localizedTitle;
        characterNameLabel.Text = services.viewDataManager.OfCard(opener.upgradeableId).localizedName;
        miniCardView.Init(opener, services);
        // The card is shifted before its elements join the set, so it is placed above the
        // section's own elements and not measured against itself.
        miniCardView.ShiftAbove(_layerableElements);
        _layerableElements.Add(miniCardView.layerableElements);
    }
}

/*
 * Adds a heading to the perk panel: Init has the base fill icon, name and value, then writes the
 * gang-perk text.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class FtueNewCardModifierInfoWithTitle : FtueNewCardModifierInfo
{
    [Authored]
    private Label titleLabel = null!;

    public override void Init(FtueNewCardModifierInfoSectionData data, VantorCurrency card, ScreenServices services)
    {
        base.Init(data, card, services);
        titleLabel.Text = data.localizedGangPerk;
    }
}

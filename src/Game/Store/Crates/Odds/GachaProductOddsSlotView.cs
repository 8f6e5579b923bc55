/*
 * Shows one line of odds in three labels: name, largest amount and chance.
 */
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The odds of one rarity or currency.</summary>
public sealed class GachaProductOddsSlotView : ViewTemplate
{
    [Authored]
    private Label typeLabel = null!;

    [Authored]
    private Label upToLabel = null!;

    [Authored]
    private Label percentLabel = null!;

    public void Init(string slotName, double maxAmount, double percent, SharedViewData shared)
    {
        typeLabel.Text = slotName;
        upToLabel.Text = $"{shared.localizedUpTo} {NumberFormatter.FormatDouble(maxAmount)}";
        // percent already runs from 0 to 100, so the format is N2; P2 would multiply by 100 again.
        percentLabel.Text = $"{percent:N2}{shared.localizedPercentSign.GetLocalized()}";
    }
}

/*
 * Shows the rating dialog's flavour text by copying it from authored data into a label.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class RateAppDialogImageSection : GenericDialogSectionBase
{
    [Authored]
    private Label flavourTextLabel = null!;

    public void Init(RateAppDialogImageSectionData dialogData) => flavourTextLabel.Text = dialogData.flavourTextLocId;
}

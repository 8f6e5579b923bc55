/*
 * Lifts only the close button of the card details dialog, whichever card the dialog shows.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerCardDetailsDialogCloseButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<CardDetailsDialog>(
            "FtueLayerCardDetailsDialogCloseButtonAction could not find an active CardDetailsDialog"
        ).layerableCloseButton;
}

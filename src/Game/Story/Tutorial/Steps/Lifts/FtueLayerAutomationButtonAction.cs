/*
 * Lifts the automation button of the running scheme with the authored schemeId, and throws with
 * that id if the scheme's view has no such button.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerAutomationButtonAction : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override ILayerable GetLayerable() =>
        Find<SchemeActiveView>($"FtueLayerAutomationButtonAction could not find an active scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        ).layerableAutomationButton
        ?? throw new KeyNotFoundException($"{schemeId} offers no autopilot.");
}

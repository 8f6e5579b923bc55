using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueSkipSequenceIfSchemeHasCustomersAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string schemeId = null!;

    [Authored]
    private int customers;

    protected override bool EvaluateSkipCondition() =>
        screens.currentEpisode!.GetBusiness(schemeId).businessSavedData.progression >= customers;
}

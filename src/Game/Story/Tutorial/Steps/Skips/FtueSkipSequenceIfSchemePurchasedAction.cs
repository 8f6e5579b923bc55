using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueSkipSequenceIfSchemePurchasedAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override bool EvaluateSkipCondition() =>
        screens.currentEpisode!.GetBusiness(schemeId).businessSavedData.isPurchased;
}

using Tessaro.Engine;

namespace Vantor;

/// <summary>Skips if the scheme runs by itself already, or the player can't pay for that.</summary>
[Authored]
public sealed class FtueSkipSequenceIfCannotAutomateAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override bool EvaluateSkipCondition() =>
        screens.currentEpisode!.GetBusiness(schemeId) is var scheme
        && (scheme.businessSavedData.isAutomated || !scheme.CanAutomate());
}

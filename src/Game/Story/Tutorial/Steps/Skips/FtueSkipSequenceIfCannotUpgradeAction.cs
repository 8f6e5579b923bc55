using Tessaro.Engine;

namespace Vantor;

/// <summary>Skips if the card has been upgraded before, or the player can't pay for that.</summary>
[Authored]
public sealed class FtueSkipSequenceIfCannotUpgradeAction : FtueSkipSequenceActionBase
{
    [Authored]
    private string cardId = null!;

    protected override bool EvaluateSkipCondition() =>
        services.currencyManager.GetVantorCurrency(cardId) is var card && (card.currentLevel > 0 || !card.CanUpgrade());
}

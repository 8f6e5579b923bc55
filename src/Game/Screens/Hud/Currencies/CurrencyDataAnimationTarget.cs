using Tessaro.Engine;

namespace Vantor;

/// <summary>The icon of an amount: rewards land on it, and the number rolls for as long as it pulses.</summary>
public sealed class CurrencyDataAnimationTarget : AnimatedRewardTarget
{
    [Authored]
    private CurrencyDataInfo currencyDataInfo = null!;

    public override void NotifyTargetReached()
    {
        currencyDataInfo.EnableRolling(true);
        base.NotifyTargetReached();
    }

    public override void HandleAnimationFinished()
    {
        currencyDataInfo.EnableRolling(false);
        base.HandleAnimationFinished();
    }
}

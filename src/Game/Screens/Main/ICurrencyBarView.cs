namespace Vantor;

/// <summary>The bar at the top.</summary>
public interface ICurrencyBarView
{
    /// <summary>While a goal is being claimed, the bar's buy buttons do nothing.</summary>
    void SetGoalClaimState(bool isClaiming);
}

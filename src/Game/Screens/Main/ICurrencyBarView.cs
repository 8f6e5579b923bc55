namespace Vantor;

/// <summary>The bar at the top.</summary>
public interface ICurrencyBarView
{
    /// <summary>While a goal is being claimed, nothing can be bought there.</summary>
    void SetGoalClaimState(bool isClaiming);
}

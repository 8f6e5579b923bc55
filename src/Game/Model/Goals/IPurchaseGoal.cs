namespace Vantor;

/// <summary>A goal that buying customers can bring nearer.</summary>
public interface IPurchaseGoal : IGoal
{
    /// <summary>Whether the next customer of this scheme is one that the goal asks for.</summary>
    bool AsksForCustomerOf(IBusiness scheme);
}

namespace Vantor;

/// <summary>
/// A goal for customers of certain schemes. One for customers anywhere, or for spent cash, is no reason to buy the dearest.
/// </summary>
public interface IPurchaseGoal : IGoal
{
    /// <summary>Whether the next customer of this scheme is one that the goal asks for.</summary>
    bool AsksForCustomerOf(IBusiness scheme);
}

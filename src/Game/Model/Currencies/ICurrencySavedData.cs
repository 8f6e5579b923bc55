/*
 * Offers a saved amount for reading, with SetAmount to change it.
 */
namespace Vantor;

public interface ICurrencySavedData : ISavedData
{
    double amount { get; }

    void SetAmount(double amount);
}

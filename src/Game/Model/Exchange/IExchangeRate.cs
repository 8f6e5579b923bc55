namespace Vantor;

/// <summary>Turns worth of one currency into an amount of another.</summary>
public interface IExchangeRate
{
    double Exchange(ILootValue inLootValueItem, ILootValue outLootValueItem);

    double Exchange(double inLootValue, double outLootValue);
}

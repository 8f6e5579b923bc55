/*
 * Reports a failure that concerns currencies; currency stays null unless the constructor that
 * takes one was used.
 */
namespace Vantor;

public class CurrencyException : Exception
{
    public CurrencyException(string message)
        : base(message) { }

    public CurrencyException(ICurrency currency, string message)
        : base(message) => this.currency = currency;

    public CurrencyException(string message, Exception innerException)
        : base(message, innerException) { }

    public ICurrency? currency { get; }
}

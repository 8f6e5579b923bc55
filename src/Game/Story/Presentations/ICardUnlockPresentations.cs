namespace Vantor;

/// <summary>Makes the presentations of new cards.</summary>
public interface ICardUnlockPresentations
{
    /// <summary>The card itself, then what it changes.</summary>
    ICardUnlockPresentation MakeFullFlow(CurrencyConnector card, ISeason season);
}

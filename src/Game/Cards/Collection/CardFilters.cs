namespace Vantor;

/// <summary>Numbered differently from <see cref="VantorCharacter"/>: convert by name.</summary>
public enum CardFilterType
{
    AllCharacters = 0,
    Gang = 1,
    Support = 2,
    Helmo = 3,
    Wendel = 4,
    Tobrin = 5,
    Vesk = 6,
    Pirra = 7,
}

public static class CardFilters
{
    public static CardFilterType ToFilter(this VantorCharacter character) =>
        Enum.TryParse<CardFilterType>(character.ToString(), out var filter) ? filter : CardFilterType.AllCharacters;

    /// <summary>One animal's cards stand in a single list; all other filters keep the groups.</summary>
    public static bool IsCharacter(this CardFilterType filter) =>
        filter is not (CardFilterType.AllCharacters or CardFilterType.Gang or CardFilterType.Support);

    public static bool Matches(this CardFilterType filter, VantorCurrency card) =>
        filter switch
        {
            CardFilterType.AllCharacters => true,
            CardFilterType.Gang => card.currencyType is VantorCurrencyType.Gang,
            CardFilterType.Support => card.currencyType is VantorCurrencyType.Support,
            _ => card.character.ToFilter() == filter,
        };
}

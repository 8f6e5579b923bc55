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

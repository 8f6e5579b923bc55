namespace Vantor;

public enum VantorCharacter
{
    None = 0,
    Wendel = 1,
    Pirra = 2,
    Tobrin = 3,
    Helmo = 4,
    Vesk = 5,
}

namespace Vantor.Play.Examples;

/// <summary>Who has won.</summary>
internal enum FightResult
{
    Enemy = -1,
    Draw,
    Player,
}

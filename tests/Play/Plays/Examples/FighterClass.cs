/*
 * Names the classes that a fighter can have, shown in its description.
 */
namespace Vantor.Play.Examples;

internal enum FighterClass
{
    Knight,
    Assassin,
    Thief,
}

/*
 * Names the button colours; ColourButton uses their numbers as list indexes.
 */
namespace Vantor;

public enum GenericButtonColor
{
    Green = 0,
    Red = 1,
    Yellow = 2,
    Blue = 3,
}

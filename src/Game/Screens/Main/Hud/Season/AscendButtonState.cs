/*
 * Holds two states; Inactive is zero, so an unset field starts there.
 */
namespace Vantor;

public enum AscendButtonState
{
    Inactive,
    Active,
}

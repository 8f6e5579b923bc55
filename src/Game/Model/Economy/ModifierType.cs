/*
 * ModifierRows sorts by these numbers, so additions run before multiplications.
 */
namespace Vantor;

public enum ModifierType
{
    Additive = 0,
    Multiplicative = 1,
}

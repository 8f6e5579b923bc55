/*
 * Supplies the rows that the cache reads when a modifier registers.
 */
namespace Vantor;

public interface IModifierData
{
    ModifierData[] modifierDatas { get; }
}

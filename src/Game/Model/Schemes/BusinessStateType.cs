/*
 * Names the stages that IBusiness.ChangeState switches a scheme between.
 */
namespace Vantor;

public enum BusinessStateType
{
    WaitToBuy = 0,
    Produce = 1,
    WaitToCollect = 2,
    AutoCollect = 3,
}

/*
 * Selects the axis CustomScroller measures and moves along; other values make it throw.
 */
namespace Vantor;

public enum ScrollAxis
{
    X = 0,
    Y = 1,
}

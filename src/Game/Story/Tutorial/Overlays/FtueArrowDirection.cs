/*
 * Names the arrow's four directions, numbered in quarter turns from up.
 */
namespace Vantor;

public enum FtueArrowDirection
{
    PointUp = 0,
    PointLeft = 1,
    PointDown = 2,
    PointRight = 3,
}

/*
 * Tells kinds of tween apart; TweenAlphaObject passes its own to BaseTweenObject.
 */
namespace Tessaro.Core;

public enum TweenType
{
    TweenPosition = 0,
    TweenRotation = 1,
    TweenAlpha = 2,
}

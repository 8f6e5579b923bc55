/*
 * Holds the two bar fills between which UpgradeProgressView chooses, by whether the copies
 * suffice.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class UpgradeProgressViewData : ViewDataTemplate
{
    [Authored]
    public Picture barFillDefaultSprite { get; private set; } = null!;

    [Authored]
    public Picture barFillFullSprite { get; private set; } = null!;
}

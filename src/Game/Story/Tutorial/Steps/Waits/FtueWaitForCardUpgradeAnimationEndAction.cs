/*
 * Tutorial step that looks up the CardDetailsDialog on each poll until its upgrade animation is
 * complete.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueWaitForCardUpgradeAnimationEndAction : FtueWaitActionBase
{
    protected override bool IsOver() =>
        Find<CardDetailsDialog>(
            "FtueWaitForCardUpgradeAnimationEndAction could not find a CardDetailsDialog"
        ).upgradeAnimationComplete;
}

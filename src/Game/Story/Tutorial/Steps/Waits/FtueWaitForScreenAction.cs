/*
 * Tutorial step that waits until the authored screen is current.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueWaitForScreenAction : FtueWaitActionBase
{
    [Authored]
    private ScreenId screenId;

    protected override bool IsOver() => screens.currentScreen == screenId;
}

using Tessaro.Engine;

namespace Vantor;

/// <summary>A desktop asks for no permission to remind the player.</summary>
[Authored]
public sealed class FtuePromptNotificationsPermissionsAction : FtueInstantActionBase
{
    protected override void Do() { }
}

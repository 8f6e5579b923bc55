using Tessaro.Engine;

namespace Vantor;

/// <summary>Does nothing, because reminders need no permission on a desktop.</summary>
[Authored]
public sealed class FtuePromptNotificationsPermissionsAction : FtueInstantActionBase
{
    protected override void Do() { }
}

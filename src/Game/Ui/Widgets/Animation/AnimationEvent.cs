using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The methods that an <see cref="AnimationEventSender"/> calls at one moment of a clip: "panel.Hide, arrow.Show".
/// </summary>
[Authored]
public sealed class AnimationEvent
{
    [Authored]
    private List<Action> calls = [];

    public void Invoke()
    {
        foreach (var call in calls)
            call();
    }
}

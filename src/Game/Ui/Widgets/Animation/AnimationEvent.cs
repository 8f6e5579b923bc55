using Tessaro.Engine;

namespace Vantor;

/// <summary>What an <see cref="AnimationEventSender"/> has done at one moment of a clip: "panel.Hide, arrow.Show".</summary>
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

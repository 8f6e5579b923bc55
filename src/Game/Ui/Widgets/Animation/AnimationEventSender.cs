using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Has several things done at one moment of a clip, which says <c>calls=".4: HandleEvent 0"</c>.</summary>
public sealed class AnimationEventSender : Component
{
    [Authored("event")]
    private List<AnimationEvent> events = [];

    [Authored]
    public void HandleEvent(int index)
    {
        if (index >= 0 && index < events.Count)
            events[index].Invoke();
        else
            Debug.LogWarning("[AnimationEventSender] Index is out range.", this);
    }

    /// <summary>For clips that only mark their end.</summary>
    [Authored]
    public void CompleteSequence() { }

    public void Play(Animator animation) => animation.Play();
}

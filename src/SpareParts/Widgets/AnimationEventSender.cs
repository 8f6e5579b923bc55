using Tessaro.Engine;

namespace Vantor;

/// <summary>Lets a clip call several methods at one moment. The clip says <c>calls=".4: HandleEvent 0"</c>.</summary>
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
            Log.Warning("[AnimationEventSender] Index is out range.", this);
    }

    /// <summary>Does nothing. It is for clips that call it only to mark their end.</summary>
    [Authored]
    public void CompleteSequence() { }

    public void Play(Animator animation) => animation.Play();
}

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

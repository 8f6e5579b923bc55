using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A popup that grows out of nothing and shrinks away again.</summary>
public abstract class PopupView : ViewTemplate, IPopup
{
    [Authored]
    private float transitionDuration = 0.25f;

    public LayerableGroup layerables { get; protected set; } = null!;

    public bool isTransitioning { get; private set; }

    public virtual IEnumerator TransitionIn() => Transition(DialogUtility.TransitionScaleUp(Transform, transitionDuration));

    public virtual IEnumerator TransitionOut() => Transition(DialogUtility.TransitionScaleDown(Transform, transitionDuration));

    public virtual void HandleUnderlayPress() { }

    public virtual void HandleBackButtonPressed() { }

    private IEnumerator Transition(IEnumerator steps)
    {
        isTransitioning = true;
        yield return steps;
        isTransitioning = false;
    }
}

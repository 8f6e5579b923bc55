using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A popup that scales up when it opens and down when it closes.</summary>
public abstract class PopupView : ViewTemplate, IPopup
{
    [Authored]
    private float transitionDuration = 0.25f;

    /// <summary>How far the title ribbon or a header reaches above a dialog's rectangle. It must fit into the window, too.</summary>
    [Authored]
    protected float headroom { get; private set; } = 60;

    /// <summary>The pictures and then the labels, unless the popup sets a group of its own.</summary>
    public LayerableGroup layerables
    {
        get => field ??= new([_layerableElements, _layerableText]);
        protected set;
    }

    public bool isTransitioning { get; private set; }

    /// <summary>All of the view, unless it fills the window with a shade of its own.</summary>
    protected virtual Transform GrowingPart => Transform;

    public virtual IEnumerator TransitionIn()
    {
        var fullScale = this is IDialog && GrowingPart == Transform ? Object.GetOrAdd<DialogFit>().Follow(this, headroom) : 1;
        return Transition(DialogUtility.TransitionScaleUp(GrowingPart, transitionDuration, fullScale));
    }

    public virtual IEnumerator TransitionOut() => Transition(DialogUtility.TransitionScaleDown(GrowingPart, transitionDuration));

    /// <summary>What lay above the popup is closing, and may have hidden a price that is under the mouse.</summary>
    public virtual void ComeToFront() => Object.Get<DialogFit>()?.AvoidHand();

    public virtual void HandleUnderlayPress() { }

    public virtual void HandleBackButtonPressed() { }

    /// <summary>Keeps <see cref="isTransitioning"/> true while the steps run.</summary>
    protected IEnumerator Transition(IEnumerator steps)
    {
        isTransitioning = true;
        yield return steps;
        isTransitioning = false;
    }
}

/// <summary>A view that opens above the others, with an entry and an exit transition.</summary>
public interface IPopup : IView
{
    /// <summary>The popup's layers, lowest first. They must be set by the time the caller's <c>onViewAdded</c> returns.</summary>
    LayerableGroup layerables { get; }

    bool isTransitioning { get; }

    /// <summary>Ends when the view is fully shown.</summary>
    IEnumerator TransitionIn();

    /// <summary>Ends when the view is out of sight.</summary>
    IEnumerator TransitionOut();

    /// <summary>Called when the player clicks outside the popup.</summary>
    void HandleUnderlayPress();

    void HandleBackButtonPressed();
}

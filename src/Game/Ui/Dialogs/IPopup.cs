using System.Collections;

namespace Vantor;

/// <summary>A view that comes up over the others and goes again, with a transition each way.</summary>
public interface IPopup : IView
{
    /// <summary>The lowest first. They exist once the view was handed to who asked for it.</summary>
    LayerableGroup layerables { get; }

    bool isTransitioning { get; }

    /// <summary>Ends when the view is fully shown.</summary>
    IEnumerator TransitionIn();

    /// <summary>Ends when the view is out of sight.</summary>
    IEnumerator TransitionOut();

    /// <summary>The player tapped beside it.</summary>
    void HandleUnderlayPress();

    void HandleBackButtonPressed();
}

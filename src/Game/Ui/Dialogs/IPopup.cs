using System.Collections;

namespace Vantor;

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

    /// <summary>Called when the player taps outside the popup.</summary>
    void HandleUnderlayPress();

    void HandleBackButtonPressed();
}

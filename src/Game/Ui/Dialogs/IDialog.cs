using System.Collections;

namespace Vantor;

/// <summary>A view that comes up over the game and waits for the player; see <see cref="IDialogManager"/>.</summary>
public interface IDialog : IView
{
    /// <summary>The lowest first. They exist once the dialog was handed to who asked for it.</summary>
    LayerableGroup layerables { get; }

    bool isTransitioning { get; }

    /// <summary>Ends when the dialog is fully shown.</summary>
    IEnumerator TransitionIn();

    /// <summary>Ends when the dialog is out of sight.</summary>
    IEnumerator TransitionOut();

    /// <summary>The player tapped beside the dialog.</summary>
    void HandleUnderlayPress();

    void HandleBackButtonPressed();
}

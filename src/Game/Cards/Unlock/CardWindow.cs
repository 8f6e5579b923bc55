using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A window about a new or better card. Several may follow one another, so the button of each comes up where the mouse isn't: clicks
/// that were meant for the last window never close the next one unread.
/// </summary>
public abstract class CardWindow : GenericDialog
{
    /// <summary>Makes the button narrow enough to have room beside the middle.</summary>
    private const float Padding = -32;

    private const float WayAside = 160;

    /// <summary>Between the mouse and the button.</summary>
    private const float HandRoom = 30;

    private Transform continueButton = null!;

    public override IEnumerator TransitionIn()
    {
        var transition = base.TransitionIn(); // which first finds the window's place
        KeepButtonFromHand();
        return transition;
    }

    protected void AddContinueButton(string name = "continueButton")
    {
        var section = AddButton(services.shared.localizedContinue, GenericButtonColor.Green, HandleClosePress, Padding);
        section.SetButtonName(name);
        continueButton = section.button.Transform;
    }

    private void KeepButtonFromHand()
    {
        var pointer = Stage.Get<Screen>().Camera.ToWorld(Stage.Get<Input>().PointerPosition);
        var hand = continueButton.ToLocal(new Vector3(pointer, 0));
        var reach = continueButton.Size / 2 + new Vector2(HandRoom);
        if (Math.Abs(hand.X) < reach.X && Math.Abs(hand.Y) < reach.Y)
            continueButton.Offset += new Vector2(hand.X > 0 ? -WayAside : WayAside, 0);
    }
}

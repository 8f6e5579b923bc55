namespace Vantor;

/// <summary>
/// A window about a new or better card. Several may follow one another, so the button of each comes up where the mouse isn't: clicks
/// that were meant for the last window never close the next one unread.
/// </summary>
public abstract class CardWindow : GenericDialog
{
    protected void AddContinueButton(string name = "continueButton")
    {
        var section = AddButton(services.shared.localizedContinue, GenericButtonColor.Green, HandleClosePress);
        section.SetButtonName(name);
        section.button.avoidsMouse = true;
    }
}

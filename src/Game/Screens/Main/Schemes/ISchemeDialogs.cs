namespace Vantor;

/// <summary>The dialogs that belong to a scheme.</summary>
public interface ISchemeDialogs
{
    /// <summary>Shows what the player needs before the scheme can be bought.</summary>
    /// <param name="onActivate">Called when the player buys the scheme in the dialog. Null if that isn't possible yet.</param>
    void ShowRequirements(VantorScheme scheme, Action? onActivate);
}

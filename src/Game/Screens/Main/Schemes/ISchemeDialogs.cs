namespace Vantor;

/// <summary>The dialogs that belong to a scheme.</summary>
public interface ISchemeDialogs
{
    /// <summary>What the scheme asks for before it can be bought.</summary>
    /// <param name="onActivate">The player buys it from there; none where that isn't possible yet.</param>
    void ShowRequirements(VantorScheme scheme, Action? onActivate);
}

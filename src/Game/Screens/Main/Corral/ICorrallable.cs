namespace Vantor;

/// <summary>A part of the screen that the season reveals step by step.</summary>
public interface ICorrallable
{
    string corralId { get; }

    CorralType corralType { get; }

    bool isCorralled { get; }

    void ToggleCorral(bool activateCorral);
}

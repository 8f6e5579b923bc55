namespace Vantor;

/// <summary>Can be put to sleep.</summary>
public interface IToggleable
{
    bool isEnabled { get; }

    void Disable();

    void Enable();
}

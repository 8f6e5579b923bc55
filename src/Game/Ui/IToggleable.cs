namespace Vantor;

/// <summary>Something that can be enabled and disabled.</summary>
public interface IToggleable
{
    bool isEnabled { get; }

    void Disable();

    void Enable();
}

namespace Vantor;

/// <summary>Something that can be hidden without being removed.</summary>
public interface IHideable
{
    bool isHidden { get; }

    void Hide();

    void Show();
}

/// <summary>A view that hides by switching off its scene object.</summary>
public abstract class HideableView : ViewTemplate, IHideable
{
    public bool isHidden => !Object.IsActiveSelf;

    public virtual void Hide() => Object.IsActiveSelf = false;

    public virtual void Show() => Object.IsActiveSelf = true;
}

/// <summary>Something that can be enabled and disabled.</summary>
public interface IToggleable
{
    bool isEnabled { get; }

    void Disable();

    void Enable();
}

namespace Vantor;

/// <summary>A view that hides by switching off its scene object.</summary>
public abstract class HideableView : ViewTemplate, IHideable
{
    public bool isHidden => !Object.IsActiveSelf;

    public virtual void Hide() => Object.IsActiveSelf = false;

    public virtual void Show() => Object.IsActiveSelf = true;
}

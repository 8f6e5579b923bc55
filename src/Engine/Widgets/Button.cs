namespace Tessaro.Engine;

/// <summary>
/// Something to click. Its look follows the switches "Pressed" and "Disabled" of the animator on its object.
/// Files write <c>PlainButton</c> where the game has a button of its own.
/// </summary>
[Authored("PlainButton")]
public class Button : TapArea, IPressHandler
{
    [Authored]
    private bool interactable = true;

    private bool pressed;

    public event Action? Clicked;

    /// <summary>A button that isn't still takes the click, so that nothing beneath is hit by mistake.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;

            interactable = value;
            ShowState();
        }
    }

    /// <summary>As if clicked; does nothing while not <see cref="Interactable"/>.</summary>
    public void Click()
    {
        if (IsRunning && interactable)
            Clicked?.Invoke();
    }

    public void OnPointerDown(PointerEvent pointer) => ShowPressed(true);

    public void OnPointerUp(PointerEvent pointer) => ShowPressed(false);

    public void OnPointerExit(PointerEvent pointer) => ShowPressed(false);

    public void OnPointerClick(PointerEvent pointer) => Click();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        ShowState();
    }

    protected internal override void OnDisabled()
    {
        ShowPressed(false);
        base.OnDisabled();
    }

    private void ShowPressed(bool isPressed)
    {
        pressed = isPressed;
        ShowState();
    }

    private void ShowState()
    {
        if (Object.Get<Animator>() is not { } animator)
            return;

        animator.SetBool("Disabled", !interactable);
        animator.SetBool("Pressed", pressed && interactable);
    }
}

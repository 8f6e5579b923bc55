namespace Vantor.Tests;

/// <summary>Can be hidden and put to sleep.</summary>
internal sealed class SleepyDialog : TestDialog, IHideable, IToggleable
{
    public bool isHidden { get; private set; }

    public bool isEnabled { get; private set; } = true;

    public void Hide() => isHidden = true;

    public void Show() => isHidden = false;

    public void Disable() => isEnabled = false;

    public void Enable() => isEnabled = true;
}

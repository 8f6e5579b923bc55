using Tessaro.Engine;

namespace Vantor.Tests;

[Authored]
internal sealed class TestDialogData : ViewDataTemplate, IDialogViewData;

/// <summary>Counts what it is told.</summary>
internal class TestDialog : PopupView, IDialog
{
    public int UnderlayPresses { get; private set; }

    public bool IsCleanedUp { get; private set; }

    public override void HandleUnderlayPress() => UnderlayPresses++;

    public override void Cleanup() => IsCleanedUp = true;

    protected override void OnCreated() => layerables = new LayerableGroup([_layerableElements, _layerableText]);
}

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

namespace Vantor.Tests;

/// <summary>Counts what it is told.</summary>
internal class TestDialog : PopupView, IDialog
{
    public int UnderlayPresses { get; private set; }

    public bool IsCleanedUp { get; private set; }

    public override void HandleUnderlayPress() => UnderlayPresses++;

    public override void Cleanup() => IsCleanedUp = true;

    protected override void OnCreated() => layerables = new LayerableGroup([_layerableElements, _layerableText]);
}

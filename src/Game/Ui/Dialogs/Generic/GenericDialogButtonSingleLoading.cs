using Tessaro.Engine;

namespace Vantor;

/// <summary>A button that shows a turning icon instead of its word while it waits.</summary>
public sealed class GenericDialogButtonSingleLoading : GenericDialogButtonSingle
{
    [Authored] private SceneObject _loadingSpinner = null!;
    [Authored] private float _speed = -250;

    public void UseLoadingSprite() => Show(isLoading: true);

    public void UseButtonLabel(string newLabel)
    {
        SetLabel(newLabel);
        Show(isLoading: false);
    }

    protected override void OnUpdate()
    {
        if (_loadingSpinner.IsActive) _loadingSpinner.Transform.Turn += Clock.Delta * _speed;
    }

    private void Show(bool isLoading)
    {
        _loadingSpinner.IsActiveSelf = isLoading;
        ButtonLabel.Object.IsActiveSelf = !isLoading;
    }
}

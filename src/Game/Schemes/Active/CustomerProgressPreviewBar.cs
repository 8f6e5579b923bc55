using Tessaro.Engine;

namespace Vantor;

/// <summary>A progress bar with a paler second fill that previews the next purchase.</summary>
public sealed class CustomerProgressPreviewBar : ProgressBar
{
    [Authored]
    private Sprite? fillPreview;

    private BarFill? preview;

    public float previewRatio { get; private set; }

    public void SetPreviewProgress(float ratio)
    {
        previewRatio = Clamp(ratio);
        preview?.Show(previewRatio);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (fillPreview is not null)
            preview = new BarFill(fillPreview);
        preview?.Show(previewRatio);
    }

    protected override void OnRectChanged()
    {
        base.OnRectChanged();
        preview?.Show(previewRatio);
    }
}

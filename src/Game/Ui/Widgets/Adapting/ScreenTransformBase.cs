namespace Vantor;

/// <summary>Applies its changes while the screen meets a condition, and undoes them when the window stops meeting it.</summary>
public abstract class ScreenTransformBase : DeviceTransformBase
{
    private Pose? before;

    protected abstract bool IsMet { get; }

    protected override void OnCreated()
    {
        Check();
        ScreenChangeListener.onWindowResize += Check;
    }

    protected override void OnDestroyed() => ScreenChangeListener.onWindowResize -= Check;

    private void Check()
    {
        if (IsMet == before is not null)
            return;

        if (before is { } pose)
        {
            before = null;
            TakeBack(pose);
        }
        else
        {
            before = Pose.Of(Transform);
            ApplyAllTransforms();
        }
    }
}

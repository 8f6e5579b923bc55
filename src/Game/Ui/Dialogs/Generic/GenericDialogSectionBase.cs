using Tessaro.Engine;

namespace Vantor;

/// <summary>A section that takes the size given by <c>min</c> in its file.</summary>
public abstract class GenericDialogSectionBase : ViewTemplate, IGenericDialogSection
{
    private LayoutElement element = null!;

    public float width => element.Minimum.X;

    public float height
    {
        get => element.Minimum.Y;
        protected set
        {
            element.Minimum = element.Minimum with { Y = value };
            Transform.Size = Transform.Size with { Y = value };
        }
    }

    protected override void OnCreated() => element = Object.GetOrAdd<LayoutElement>();
}

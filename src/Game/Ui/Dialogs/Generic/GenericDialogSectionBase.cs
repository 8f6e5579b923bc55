using Tessaro.Engine;

namespace Vantor;

/// <summary>A section that takes the size given by <c>min</c> in its file.</summary>
public abstract class GenericDialogSectionBase : ViewTemplate, IGenericDialogSection
{
    private LayoutElement _element = null!;

    public float width => _element.Minimum.X;

    public float height
    {
        get => _element.Minimum.Y;
        protected set
        {
            _element.Minimum = _element.Minimum with { Y = value };
            Transform.Size = Transform.Size with { Y = value };
        }
    }

    protected override void OnCreated() => _element = Object.GetOrAdd<LayoutElement>();
}

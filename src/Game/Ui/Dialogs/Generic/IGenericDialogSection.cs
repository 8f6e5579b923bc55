namespace Vantor;

/// <summary>One row of a <see cref="GenericDialog"/>.</summary>
public interface IGenericDialogSection : IView
{
    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    float width { get; }

    float height { get; }
}

namespace Vantor;

/// <summary>One of the pieces, one below the other, that a <see cref="GenericDialog"/> is made of.</summary>
public interface IGenericDialogSection : IView
{
    ILayerable layerableElements { get; }

    ILayerable layerableText { get; }

    float width { get; }

    float height { get; }
}

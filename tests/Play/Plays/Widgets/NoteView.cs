using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A note with a button that a tutorial could lift out of it.</summary>
internal sealed class NoteView : ViewTemplate
{
    [Authored]
    private readonly LayerableComponentSet _layerableButton = null!;

    public ILayerable layerableButton => _layerableButton;

    [Authored]
    public Button Down { get; private set; } = null!;

    /// <summary>The colour of its marks where it crosses another note.</summary>
    public Colour Mark { get; set; }
}

using Tessaro.Engine;

namespace Vantor;

/// <summary>The types that a presentation treats in one way.</summary>
[Authored]
public sealed class PresentationGroup
{
    [Authored("behaviour")]
    public PresentationBehaviour presentationBehaviour { get; private set; }

    [Authored("types")]
    public PresentationType[] normalBehaviours { get; private set; } = [];

    /// <summary>Used instead of the others while a tutorial is played, if there are any.</summary>
    [Authored("tutorialTypes")]
    public PresentationType[] ftueBehaviours { get; private set; } = [];
}

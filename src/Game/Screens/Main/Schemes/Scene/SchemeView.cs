using Tessaro.Engine;

namespace Vantor;

/// <summary>The scene of a scheme, with the characters that work there. The lists have one entry for each of them, in the scheme's order.</summary>
public sealed class SchemeView : Component, IView
{
    [Authored] public CharacterSlotLayer[] characterSlotLayers { get; private set; } = [];

    [Authored] public Sprite[] backgroundSpriteRenderers { get; private set; } = [];

    /// <summary>The clips that show what the characters do here. Without one, a figure does what it always does.</summary>
    [Authored] public string[] characterPoses { get; private set; } = [];

    /// <summary>Where a character's speech bubble hangs.</summary>
    [Authored] public Transform[] speechBubbleTransforms { get; private set; } = [];

    [Authored] public SpeechBubblePosition[] speechBubblePositions { get; private set; } = [];

    /// <summary>What moves only while the scheme is owned.</summary>
    [Authored] public SceneObject[] optionalAnimations { get; private set; } = [];

    public SceneObject gameObject => Object;

    public void Cleanup()
    {
    }
}

namespace Vantor.ContentTools;

/// <summary>One picture of a scene: who says what, and with which face.</summary>
public sealed record StoryLine(int Line, string Speaker, string Face, string Eyes, string Text)
{
    /// <summary>The names of the frame actions' files.</summary>
    public string[] Actions { get; init; } = [];

    /// <summary>The bubble makes room for an arrow above the navigation bar.</summary>
    public bool IsRaised { get; init; }
}

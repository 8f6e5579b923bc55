namespace Vantor.ContentTools;

/// <summary>One picture of a scene: who says what, and with which face.</summary>
public sealed record StoryLine(int Line, string Speaker, string Face, string Eyes, string Text);

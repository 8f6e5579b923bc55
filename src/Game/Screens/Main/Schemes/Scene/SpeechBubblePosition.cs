namespace Vantor;

/// <summary>The side of a speech bubble on which its tail is.</summary>
public enum SpeechBubblePosition
{
    Top = 0,
    Left = 1,
    Right = 2,
}

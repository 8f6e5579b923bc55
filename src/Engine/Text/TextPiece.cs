namespace Tessaro.Engine;

/// <summary>What a line consists of: a word, a space or an icon.</summary>
internal readonly record struct TextPiece(TextStyle Style, float Width)
{
    public ShapedWord? Word { get; init; }

    public Picture? Icon { get; init; }

    public bool IconIsTinted { get; init; }

    public bool IsSpace { get; init; }

    /// <summary>A new line may begin here.</summary>
    public bool MayBreak { get; init; }

    public bool StartsLine { get; init; }

    public bool StartsSentence { get; init; }

    public bool IsRightToLeft => Word is { IsRightToLeft: true };
}

/// <summary>How a stretch of text looks. Without a colour it has the label's.</summary>
internal readonly record struct TextStyle(float Size, Colour? Colour = null, bool StaysTogether = false);

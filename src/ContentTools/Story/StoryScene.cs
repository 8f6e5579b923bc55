namespace Vantor.ContentTools;

/// <summary>A scene as it is written.</summary>
/// <param name="Line">Where its heading stands.</param>
/// <param name="Trigger">What starts it, with its numbers.</param>
/// <param name="Background">The picture behind it; none for a tutorial, which plays over the running game.</param>
public sealed record StoryScene(int Line, string Id, string Trigger, string Background)
{
    /// <summary>Who stands where: the character's name and the slot, from the left.</summary>
    public Dictionary<string, int> Stage { get; init; } = [];

    public List<StoryLine> Lines { get; } = [];

    /// <summary>The clip that a character plays throughout; empty for none.</summary>
    public Dictionary<string, string> Poses { get; } = [];

    /// <summary>The first and last picture, counted from 1, of characters and things that aren't there all the time.</summary>
    public Dictionary<string, (int First, int Last)> Times { get; } = [];

    public bool IsTutorial => Background.Length == 0;

    public string EpisodeId => Id.Split("Seq")[0];

    /// <summary>Who and what can be seen on the picture at a position from 0.</summary>
    public IEnumerable<KeyValuePair<string, int>> StageAt(int position) =>
        Stage.Where(one => !Times.TryGetValue(one.Key, out var time) || (time.First <= position + 1 && position < time.Last));

    /// <summary>The id of the picture at a position from 0. Its text has the same id with ".text".</summary>
    public string FrameId(int position) => $"{Id}Frame{position + 1:00}";
}

/// <summary>One picture of a scene: who says what, and with which face.</summary>
public sealed record StoryLine(int Line, string Speaker, string Face, string Eyes, string Text)
{
    /// <summary>The names of the frame actions' files.</summary>
    public string[] Actions { get; init; } = [];

    /// <summary>The bubble makes room for an arrow above the navigation bar.</summary>
    public bool IsRaised { get; init; }

    public bool IsOnTelevision { get; init; }
}

namespace Vantor;

/// <summary>One line of the <see cref="VantorLoadingDebugView"/>.</summary>
public sealed class DebugViewOutputItem(string title)
{
    private string? content;

    public event Action<DebugViewOutputItem>? onItemLoaded;

    /// <summary>Null while there is neither title nor content.</summary>
    public string? text =>
        (string.IsNullOrEmpty(title), string.IsNullOrEmpty(content)) switch
        {
            (true, true) => null,
            (true, false) => content,
            (false, true) => $"{title} : Loading",
            (false, false) => $"{title} : {content}",
        };

    public void SetItem(string? content)
    {
        this.content = content;
        onItemLoaded?.Invoke(this);
    }
}

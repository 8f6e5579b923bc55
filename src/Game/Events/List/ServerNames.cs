namespace Vantor;

/// <summary>Checks what the server sends before it becomes a path or is shown.</summary>
public static class ServerNames
{
    /// <summary>Whether the name can be part of a bundle's or a picture's path. An empty one can.</summary>
    public static bool IsPlain(string? name) => (name ?? "").All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');

    /// <summary>Cuts the text to a length, and keeps labels from reading tags in it.</summary>
    public static string AsPlainText(string text, int longest) =>
        string.Concat(text.EnumerateRunes().Take(longest)).Replace('<', '(').Replace('>', ')');
}

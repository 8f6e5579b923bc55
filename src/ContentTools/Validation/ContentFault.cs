namespace Vantor.ContentTools;

/// <summary>
/// What is wrong at one place of the content. Its text has the form that build programs and editors turn into a link.
/// </summary>
public sealed record ContentFault(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): error : {Text}";
}

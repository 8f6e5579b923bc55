using System.Text.Json;
using System.Xml;

namespace Vantor.ContentTools;

/// <summary>
/// What is wrong at one place of the content. Its text has the form that build programs and editors turn into a link.
/// </summary>
public sealed record ContentFault(string File, int Line, string Text)
{
    /// <summary>For a file that can't be read, or holds something else than it should.</summary>
    public static ContentFault In(string file, Exception problem) => new(file, LineOf(problem), problem.Message);

    /// <summary>At the first line that has the word in quotes, as the names in JSON are.</summary>
    public static ContentFault At(string file, string word, string text)
    {
        var lines = System.IO.File.ReadLines(file).Index();
        return new(
            file,
            lines.FirstOrDefault(line => line.Item.Contains($"\"{word}\"", StringComparison.Ordinal)).Index + 1,
            text
        );
    }

    public override string ToString() => $"{File}({Line}): error : {Text}";

    private static int LineOf(Exception problem) =>
        problem switch
        {
            JsonException { LineNumber: { } linesBefore } => (int)linesBefore + 1,
            XmlException xml => xml.LineNumber,
            { InnerException: { } cause } => LineOf(cause),
            _ => 1,
        };
}

/// <summary>All that one check found wrong, each fault on a line of its own.</summary>
public sealed class ContentFaultException(IReadOnlyCollection<ContentFault> faults)
    : Exception(string.Concat(faults.Select(fault => fault + Environment.NewLine)))
{
    public ContentFaultException(string file, int line, string text)
        : this([new ContentFault(file, line, text)]) { }

    /// <inheritdoc cref="ContentFault.In"/>
    public static ContentFaultException In(string file, Exception problem) => new([ContentFault.In(file, problem)]);

    public static void ThrowIfAny(IReadOnlyCollection<ContentFault> faults)
    {
        if (faults.Count > 0)
            throw new ContentFaultException(faults);
    }
}

using System.Text.Json;
using System.Xml;

namespace Vantor.ContentTools;

/// <summary>
/// What is wrong at one place of the content. Its text has the form that build programs and editors turn into a link.
/// </summary>
public sealed record ContentFault(string File, int Line, string Text)
{
    public override string ToString() => $"{File}({Line}): error : {Text}";
}

/// <summary>All that one check found wrong, each fault on a line of its own.</summary>
public sealed class ContentFaultException(IReadOnlyCollection<ContentFault> faults)
    : Exception(string.Concat(faults.Select(fault => fault + Environment.NewLine)))
{
    public ContentFaultException(string file, int line, string text)
        : this([new ContentFault(file, line, text)]) { }

    /// <summary>For a file that can't be read as JSON or XML, or holds something else than it should.</summary>
    public static ContentFaultException In(string file, Exception problem)
    {
        var line = problem switch
        {
            JsonException json => (int)(json.LineNumber ?? 0) + 1,
            XmlException xml => xml.LineNumber,
            _ => 1,
        };
        return new(file, line, problem.Message);
    }

    public static void ThrowIfAny(IReadOnlyCollection<ContentFault> faults)
    {
        if (faults.Count > 0)
            throw new ContentFaultException(faults);
    }
}

using System.Xml;
using System.Xml.Linq;

namespace Vantor.ContentTools;

/// <summary>The elements of views and records, for rules that look up what is written in them.</summary>
internal static class AuthoredElements
{
    /// <summary>None for a file that isn't XML: the check of the views reports it.</summary>
    public static IEnumerable<XElement> In(string file)
    {
        try
        {
            return XDocument.Load(file, LoadOptions.SetLineInfo).Descendants();
        }
        catch (XmlException)
        {
            return [];
        }
    }
}

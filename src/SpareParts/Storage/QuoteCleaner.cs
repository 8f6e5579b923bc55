using System.Text;

namespace Tessaro.Core;

internal static class QuoteCleaner
{
    public static string CleanText(string text) => text.Replace('’', '\'').Replace('“', '"').Replace('”', '"');

    /// <summary>A typographic quote inside a text must not end that text: there it becomes an escaped one.</summary>
    public static string CleanJson(string json)
    {
        var clean = new StringBuilder(json.Length);
        var opened = '\0'; // the kind of quote around the text that we are in
        for (var i = 0; i < json.Length; i++)
        {
            var character = json[i];
            var isTypographic = character is '“' or '”';
            if (character == '\\' && opened != '\0' && i + 1 < json.Length)
            {
                clean.Append(character).Append(json[++i]);
            }
            else if (character == '"' || isTypographic)
            {
                var kind = isTypographic ? '“' : '"';
                if (opened != '\0' && opened != kind)
                    clean.Append('\\');
                else
                    opened = opened == '\0' ? kind : '\0';
                clean.Append('"');
            }
            else
            {
                clean.Append(character == '’' ? '\'' : character);
            }
        }

        return clean.ToString();
    }
}

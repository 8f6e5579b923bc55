using System.Globalization;

namespace Vantor.ContentTools;

public static class EnumUtil
{
    /// <summary>Every value with its name, as in "0=Additive,1=Multiplicative".</summary>
    public static string PrettyPrintValues(Type type) =>
        string.Join(
            ',',
            Enum.GetNames(type)
                .Select(name => (Name: name, Value: Convert.ToInt64(Enum.Parse(type, name), CultureInfo.InvariantCulture)))
                .OrderBy(member => member.Value)
                .Select(member => $"{member.Value}={member.Name}")
        );
}

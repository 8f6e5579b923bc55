using System.Globalization;

namespace Vantor;

/// <summary>Builds the keys under which saved records keep their fields.</summary>
public static class SavedDataUtilities
{
    public const string SEPARATOR = ".";

    public static string GetKey(string id, string dataType) => string.Concat(id, SEPARATOR, dataType);

    /// <summary>One key for each index of a field that has several values.</summary>
    public static string[] GetKeys(string id, string dataType, int count)
    {
        var keys = new string[count];
        for (var i = 0; i < count; i++)
            keys[i] = string.Concat(id, SEPARATOR, dataType, SEPARATOR + i.ToString(CultureInfo.InvariantCulture));
        return keys;
    }
}

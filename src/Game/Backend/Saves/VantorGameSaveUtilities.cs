namespace Vantor;

public static class VantorGameSaveUtilities
{
    /// <summary>The rest of every key that belongs to the id and the kind of value: for "Episode1.card." the cards' own ids.</summary>
    public static void GetSuffixValueByDataType(
        string id,
        string dataType,
        IKeyValueGameSave gameSave,
        out List<string> suffixValues
    )
    {
        var beginning = SavedDataUtilities.GetKey(SavedDataUtilities.GetKey(id, dataType), "");
        suffixValues =
        [
            .. gameSave
                .GetIterator()
                .Where(pair => pair.Key.Contains(beginning, StringComparison.Ordinal))
                .Select(pair => pair.Key.Replace(beginning, "")),
        ];
    }
}

namespace Tessaro.Core;

/// <summary>Converts values to and from the cells of a table, for tools that move records between tables and assets.</summary>
public static class CSVUtility
{
    public const string EDITOR_PREF_CSV_IMPORT_PATH_KEY = "csvImportPath";
    public const string EDITOR_PREF_CSV_EXPORT_PATH_KEY = "csvExportPath";

    private static readonly Dictionary<Type, Delegate> Importers = [];
    private static readonly Dictionary<Type, Delegate> Exporters = [];

    public delegate T CSVImportDelegate<out T>(string data);

    public delegate string CSVExportDelegate<in T>(T obj);

    public static IReadOnlyDictionary<Type, Delegate> registeredImportTypes => Importers;

    public static IReadOnlyDictionary<Type, Delegate> registeredExportTypes => Exporters;

    public static string csvImportFolder { get; set; } = "";

    public static string csvExportFolder { get; set; } = "";

    /// <summary>Only the first registration of a type counts.</summary>
    public static void RegisterTypeForImportExport<T>(
        Type type,
        CSVImportDelegate<T> importDelegate,
        CSVExportDelegate<T> exportDelegate
    )
    {
        Importers.TryAdd(type, importDelegate);
        Exporters.TryAdd(type, exportDelegate);
    }

    /// <summary>Does nothing: only an editor changes assets.</summary>
    public static void ImportFromCSVFile<M>(string path, string fileName, IEnumerable<M> objects) { }

    /// <inheritdoc cref="ImportFromCSVFile"/>
    public static void ExportToCSVFile<M>(string path, string fileName, IEnumerable<M> objects) { }
}

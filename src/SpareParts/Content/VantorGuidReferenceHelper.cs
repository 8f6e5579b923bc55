using System.Reflection;
using Tessaro.Core;

namespace Vantor.ContentTools;

/// <summary>The ids and names of all records that can be referred to, for tools that edit fields with ids.</summary>
public static class VantorGuidReferenceHelper
{
    private static readonly MethodInfo LoadIdsOfKind = typeof(VantorGuidReferenceHelper).GetMethod(nameof(LoadIds))!;

    private static IDataManager? dataManager;
    private static Dictionary<Type, List<(string Id, string Name)>> records = [];

    public static bool HasBeenInitialized => dataManager is not null;

    public static void Init(IDataManager dataManager)
    {
        VantorGuidReferenceHelper.dataManager = dataManager;
        records = [];
    }

    public static void RefreshData()
    {
        foreach (var info in LoadEntitiesInfo(typeof(GuidReferenceableAttribute).Assembly))
            LoadIdsOfKind.MakeGenericMethod(info.entityType).Invoke(null, []);
    }

    public static List<ReferenceableInfo> LoadEntitiesInfo(Assembly assembly)
    {
        var infos = new List<ReferenceableInfo>();
        foreach (var type in assembly.GetTypes())
        {
            var attributes = type.GetCustomAttributes<GuidReferenceableAttribute>(inherit: true).ToList();
            if (attributes.Count == 1)
                infos.Add(new ReferenceableInfo(attributes[0].referenceType, type));
            if (attributes.Count > 1)
                Debug.LogErrorFormat(
                    "Error: class {0} has {1} Entity Attributes. Ignoring this class as an Entity",
                    type,
                    attributes.Count
                );
        }

        return infos;
    }

    public static void LoadIds<T>()
    {
        var records = (dataManager ?? throw new InvalidOperationException("Init gives the records first")).GetAllData<T>();
        VantorGuidReferenceHelper.records[typeof(T)] =
        [
            .. records.OfType<IVantorStaticData>().Select(record => (record.id, record.dataName)),
        ];
    }

    public static List<string> GetIds(Type[] types, Type[] excludes) => [.. Chosen(types, excludes).Select(record => record.Id)];

    public static List<string> GetNames(Type[] types, Type[] excludes) =>
        [.. Chosen(types, excludes).Select(record => record.Name)];

    public static List<Type> GetTypes() => [.. records.Keys];

    public static string? GetName(Type type, string id) =>
        VantorGuidReferenceHelper.records.TryGetValue(type, out var records)
            ? records.FirstOrDefault(record => record.Id == id).Name
            : null;

    public static string? GetName(string id) =>
        records.Keys.Select(type => GetName(type, id)).FirstOrDefault(name => name is not null);

    private static IEnumerable<(string Id, string Name)> Chosen(Type[] types, Type[] excludes) =>
        records
            .Where(kind =>
                types.Any(type => type.IsAssignableFrom(kind.Key)) && !excludes.Any(type => type.IsAssignableFrom(kind.Key))
            )
            .SelectMany(kind => kind.Value);
}

/// <summary>A kind of record that can be referred to, and the class that says so.</summary>
public readonly record struct ReferenceableInfo(Type entityType, Type assetType);

using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Collects the view data and content records in some bundles by their type, so a new file doesn't have to be
/// listed anywhere.
/// </summary>
public class EntitiesDataBase
{
    private readonly IStaticData[] records;
    private readonly Dictionary<Type, IViewData> singles = [];
    private readonly Dictionary<Type, List<IViewData>> lists = [];

    public EntitiesDataBase(IEnumerable<AssetBundle> bundles)
    {
        var assets = bundles.SelectMany(bundle => bundle.LoadAll<DataAsset>()).ToArray();
        records = [.. assets.Select(RecordOf).OfType<IStaticData>().Where(CheckIsActivePropertyInData)];
        IndexFields(assets);
    }

    public DebugDialogData? debugDialogData => singles.GetValueOrDefault(typeof(DebugDialogData)) as DebugDialogData;

    public IEnumerable<VantorFrameData> vantorFrameData => records.OfType<VantorFrameData>();

    protected IReadOnlyDictionary<Type, IViewData> Singles => singles;

    protected IReadOnlyDictionary<Type, List<IViewData>> Lists => lists;

    /// <summary>Call this before loading the content files: of two records with the same id, the one added first wins.</summary>
    public void Load(IDataManager dataManager, ViewDataManager viewDataManager)
    {
        foreach (var record in records)
            dataManager.AddData(record.id, record, record.GetType());
        Load(viewDataManager);
    }

    public virtual void Load(ViewDataManager viewDataManager)
    {
        foreach (var (type, viewData) in singles)
            viewDataManager.Add(type, viewData, overwrite: false);
        foreach (var type in ListedTypes)
            viewDataManager.Add(type, CopyList(type), overwrite: false);
    }

    /// <summary>Includes types that have no entries yet, so that asking for them gives an empty list.</summary>
    private static IEnumerable<Type> ListedTypes => typeof(EntitiesDataBase).Assembly.GetTypes().Where(IsListed);

    /// <summary>
    /// The manager changes its list while the game runs, so it gets a copy. A restart begins with the original.
    /// </summary>
    private List<IViewData> CopyList(Type type) => [.. lists.GetValueOrDefault(type) ?? []];

    private static IStaticData? RecordOf(DataAsset asset) => (asset as IGuidReferenceableAsset)?.record ?? asset as IStaticData;

    /// <summary>A record whose class has no active flag is always active.</summary>
    private static bool CheckIsActivePropertyInData(IStaticData record) =>
        record.GetType().GetProperty("isActive")?.GetValue(record) is not false;

    private static bool IsListed(Type type) => type.IsDefined(typeof(ListedViewDataAttribute), inherit: false);

    private void IndexFields(DataAsset[] assets)
    {
        foreach (var viewData in assets.OfType<IViewData>())
            Index(viewData);
    }

    private void Index(IViewData viewData)
    {
        for (var type = viewData.GetType(); type is not null; type = type.BaseType)
        {
            if (!IsListed(type))
                continue;

            if (!lists.TryGetValue(type, out var list))
                lists[type] = list = [];
            list.Add(viewData);
            return;
        }

        if (!singles.TryAdd(viewData.GetType(), viewData))
            Log.Warning(
                $"Found more than one IViewData of type: {viewData.GetType().FullName}\n"
                    + "If this is intentional, they must be grouped into a List."
            );
    }
}

/// <summary>Allows several view data of this class and its subclasses. They are kept in a list.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ListedViewDataAttribute : Attribute;

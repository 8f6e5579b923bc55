using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>All authored view data of some bundles, by type. A new file is found without being listed anywhere.</summary>
public class EntitiesDataBase
{
    private readonly Dictionary<Type, IViewData> singles = [];
    private readonly Dictionary<Type, List<IViewData>> lists = [];

    public EntitiesDataBase(IEnumerable<AssetBundle> bundles)
    {
        foreach (var viewData in bundles.SelectMany(bundle => bundle.LoadAll<DataAsset>()).OfType<IViewData>()) Index(viewData);
    }

    protected IReadOnlyDictionary<Type, IViewData> Singles => singles;

    protected IReadOnlyDictionary<Type, List<IViewData>> Lists => lists;

    public virtual void Load(ViewDataManager viewDataManager)
    {
        foreach (var (type, viewData) in singles) viewDataManager.Add(type, viewData, overwrite: false);
        foreach (var type in ListedTypes) viewDataManager.Add(type, lists.GetValueOrDefault(type) ?? [], overwrite: false);
    }

    /// <summary>Also those of which there is none yet: who looks through them finds an empty list.</summary>
    private static IEnumerable<Type> ListedTypes => typeof(EntitiesDataBase).Assembly.GetTypes().Where(IsListed);

    private static bool IsListed(Type type) => type.IsDefined(typeof(ListedViewDataAttribute), inherit: false);

    private void Index(IViewData viewData)
    {
        for (var type = viewData.GetType(); type is not null; type = type.BaseType)
        {
            if (!IsListed(type)) continue;

            if (!lists.TryGetValue(type, out var list)) lists[type] = list = [];
            list.Add(viewData);
            return;
        }

        if (!singles.TryAdd(viewData.GetType(), viewData))
        {
            Debug.LogWarning($"Found more than one IViewData of type: {viewData.GetType().FullName}\n{viewData} isn't used. Mark the class as listed if there are to be several.");
        }
    }
}

using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Holds all view data by type: a single one (a dialog's) or a list (those of all cards). The view data of a
/// content record is made the first time it is asked for.
/// </summary>
public sealed class ViewDataManager
{
    private readonly Dictionary<Type, IViewData> singles = [];
    private readonly Dictionary<Type, IList> lists = [];
    private IDataManager? dataManager;
    private IAssetManager? assetManager;

    private IDataManager DataManager => dataManager ?? throw NotLoaded();

    private IAssetManager AssetManager => assetManager ?? throw NotLoaded();

    public void Load(IDataManager dataManager, IAssetManager assetManager, Action<ViewDataManager>? callback)
    {
        Cleanup();
        this.dataManager = dataManager;
        this.assetManager = assetManager;
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        singles.Clear();
        lists.Clear();
        (dataManager, assetManager) = (null, null);
    }

    /// <exception cref="ArgumentException">This type already has view data, and replacing wasn't asked for.</exception>
    public void Add(Type dataType, IViewData viewData, bool overwrite)
    {
        if (!overwrite && singles.ContainsKey(dataType))
        {
            throw new ArgumentException(
                $"Tried to Add a singular IViewData to ViewDataManager when its Type has already been added: {dataType.Name}"
            );
        }

        singles[dataType] = viewData;
    }

    /// <param name="dataType">The type of the list's entries.</param>
    /// <exception cref="ArgumentException">This type already has a list, and replacing wasn't asked for.</exception>
    public void Add(Type dataType, IList viewDataList, bool overwrite)
    {
        if (!overwrite && lists.ContainsKey(dataType))
        {
            throw new ArgumentException(
                $"Tried to Add an IList<IViewData> to ViewDataManager when its Type has already been added: {dataType.Name}"
            );
        }

        lists[dataType] = viewDataList;
    }

    /// <summary>Adds the overrider to the list, and removes the first entry that it replaces.</summary>
    public void Override(Type viewDataType, IViewDataOverrider viewDataOverrider)
    {
        var list = lists[viewDataType];
        if (list.Cast<IViewData>().FirstOrDefault(viewDataOverrider.WillOverrideSelector) is { } replaced)
            list.Remove(replaced);
        list.Add(viewDataOverrider);
    }

    public void Append<T>(IViewData viewData)
        where T : class, IViewData => GetOrAddList<T>().Add(viewData);

    /// <exception cref="KeyNotFoundException">There is no view data of this type.</exception>
    public T Get<T>()
        where T : class, IViewData =>
        singles.TryGetValue(typeof(T), out var viewData)
            ? (viewData as T)!
            : throw new KeyNotFoundException(
                $"ViewDataManager could not find a corresponding singular IViewData for type: {typeof(T).Name}"
            );

    /// <summary>The view data that is named after its view: for a QuitDialog the QuitDialogData.</summary>
    /// <exception cref="KeyNotFoundException">There is none of that name.</exception>
    public IViewData GetOfView<TView>()
        where TView : class, IView
    {
        var name = $"{typeof(TView).Name}Data";
        return singles.FirstOrDefault(single => single.Key.Name == name).Value
            ?? throw new KeyNotFoundException($"{typeof(TView).Name} has no view data named {name}.");
    }

    public T? Get<T>(Func<T, bool> predicate)
        where T : class, IViewData => GetAll(predicate).FirstOrDefault();

    public T? TryGet<T>()
        where T : class, IViewData => singles.GetValueOrDefault(typeof(T)) as T;

    /// <exception cref="KeyNotFoundException">There is no list of this type.</exception>
    public IEnumerable<T> GetAll<T>(Func<T, bool> predicate)
        where T : class, IViewData =>
        lists.TryGetValue(typeof(T), out var list)
            ? list.OfType<T>().Where(predicate)
            : throw new KeyNotFoundException(
                $"ViewDataManager could not find a corresponding List<> of IViewData for type: {typeof(T).Name}"
            );

    public T? GetExistingViewData<T>(string id, bool overrideInEvent)
        where T : class, IDynamicViewData =>
        GetOrAddList<T>().OfType<T>().FirstOrDefault(viewData => viewData.id == id && viewData.isEvent == overrideInEvent);

    /// <summary>The view data of a content record.</summary>
    public T GetOrCreate<T, TData>(string id, bool overrideInEvent)
        where T : class, IDynamicViewData, new()
        where TData : class, IVantorStaticData =>
        GetOrCreate<T>(id, overrideInEvent, made => made.Populate(DataManager.GetData<TData>(id), AssetManager, overrideInEvent));

    /// <summary>The view data of something that has no content record.</summary>
    public T GetOrCreate<T>(string id, string assetName, bool overrideInEvent)
        where T : class, IDynamicViewData, new() =>
        GetOrCreate<T>(id, overrideInEvent, made => made.Populate(id, assetName, AssetManager, overrideInEvent));

    private static InvalidOperationException NotLoaded() => new("ViewDataManager makes no view data before Load().");

    private T GetOrCreate<T>(string id, bool overrideInEvent, Action<T> populate)
        where T : class, IDynamicViewData, new()
    {
        if (GetExistingViewData<T>(id, overrideInEvent) is { } known)
            return known;

        var made = new T();
        populate(made);
        GetOrAddList<T>().Add(made);
        return made;
    }

    private IList GetOrAddList<T>()
    {
        if (!lists.TryGetValue(typeof(T), out var list))
            lists[typeof(T)] = list = new List<T>();
        return list;
    }
}

/// <summary>Names a view's template and holds its settings. It is read once and shared by all views made from it.</summary>
public interface IViewData
{
    AssetReferencePrefab GetAssetReference();
}

/// <summary>Something that the game shows, made by the <see cref="IViewManager"/>.</summary>
public interface IView
{
    SceneObject gameObject { get; }

    /// <summary>Called before the view is destroyed. What it has done through its <see cref="Lifetime"/> is undone for it.</summary>
    void Cleanup() { }
}

/// <summary>An event's view data that takes the place of one entry in a list.</summary>
public interface IViewDataOverrider
{
    bool WillOverrideSelector(IViewData viewData);
}

/// <summary>View data without a file. It looks up the assets that belong to a content record.</summary>
public interface IDynamicViewData : IViewData
{
    string id { get; }

    /// <summary>True if it was made for an event, whose own assets are tried first.</summary>
    bool isEvent { get; }

    void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent);

    void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent);
}

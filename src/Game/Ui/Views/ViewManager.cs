using Tessaro.Engine;

namespace Vantor;

/// <summary>Makes and removes all views. It works synchronously: <c>onViewAdded</c> has run when <c>Add</c> returns.</summary>
public interface IViewManager
{
    void Load(SceneObject mainCanvas, Action<IViewManager>? callback);

    void Cleanup();

    /// <summary>Makes a view on the main canvas. If that fails, the reason is logged and the callback isn't called.</summary>
    void Add<T>(IViewData viewData, Action<T> onViewAdded)
        where T : class, IView;

    void Add<T>(IViewData viewData, Transform parentContainer, Action<T> onViewAdded)
        where T : class, IView;

    void Remove(IView? view);

    IEnumerable<TView> TryGetAll<TView, TViewData>()
        where TView : class, IView
        where TViewData : class, IViewData;

    bool IsManaging(IView view);

    /// <summary>Forgets the view data that no living view uses any more.</summary>
    void UnloadUnusedAssets();

    ViewManagerInfo GetStateInfo();

    string LogStateSummary();
}

/// <inheritdoc cref="IViewManager"/>
public sealed class ViewManager : IViewManager
{
    private readonly Dictionary<IViewData, int> references = [];
    private readonly OrderedDictionary<IView, IViewData> views = []; // oldest first
    private Transform? mainCanvas;

    public void Load(SceneObject mainCanvas, Action<IViewManager>? callback)
    {
        this.mainCanvas = mainCanvas.Transform;
        references.Clear();
        views.Clear();
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        if (views.Count > 0)
        {
            Log.Error(
                "ViewManager.Cleanup() was called when there are still active references. All IViews must first be cleaned up with Remove().\n"
                    + LogStateSummary()
            );
            return;
        }

        UnloadUnusedAssets();
        mainCanvas = null;
    }

    public void Add<T>(IViewData viewData, Action<T> onViewAdded)
        where T : class, IView =>
        Add(
            viewData,
            mainCanvas ?? throw new InvalidOperationException("ViewManager makes no views before Load()."),
            onViewAdded
        );

    public void Add<T>(IViewData viewData, Transform parentContainer, Action<T> onViewAdded)
        where T : class, IView
    {
        if (FindTemplate<T>(viewData) is not { } template)
            return;

        var made = template.Make(parentContainer.Object);
        if (made.Get<T>() is not { } view)
        {
            made.Destroy();
            Log.Error($"ViewManager tried to instantiate {made.Name} but could not find an IView Component on it.");
            return;
        }

        references[viewData] = references.GetValueOrDefault(viewData) + 1;
        views[view] = viewData;
        onViewAdded(view);
    }

    public void Remove(IView? view)
    {
        if (view is null)
            return;

        if (views.Remove(view, out var viewData) && references.TryGetValue(viewData, out var count))
            references[viewData] = count - 1;
        view.Cleanup();
        (view as LivingComponent)?.lifetime.End(); // while its children still exist
        view.gameObject.Destroy();
    }

    public IEnumerable<TView> TryGetAll<TView, TViewData>()
        where TView : class, IView
        where TViewData : class, IViewData =>
        views.ToArray().Where(view => view.Value is TViewData).Select(view => (TView)view.Key);

    public bool IsManaging(IView view) => views.ContainsKey(view);

    public void UnloadUnusedAssets()
    {
        foreach (var (viewData, _) in references.Where(entry => entry.Value == 0).ToArray())
        {
            viewData.GetAssetReference().Unload();
            references.Remove(viewData);
        }
    }

    public ViewManagerInfo GetStateInfo() => new(references.Values.Sum(), references.Count, views.Count);

    public string LogStateSummary()
    {
        var counts = references.Select(entry => $"\n      {entry.Value} {entry.Key.GetType().Name}");
        var managed = views.Keys.Select(view => $"\n      {view.GetType().Name}");
        return $"ViewManager State Summary: {references.Count} IViewData, {views.Count} IViews"
            + $"\n   IViewData Reference Counter Entries{string.Concat(counts)}\n   Managed Views{string.Concat(managed)}";
    }

    private static ObjectTemplate? FindTemplate<T>(IViewData? viewData)
    {
        if (viewData is null)
        {
            Log.Error($"ViewManager was given a null IViewData when trying to create IView of type {typeof(T).Name}");
            return null;
        }

        var reference = viewData.GetAssetReference();
        if (!reference.IsAssetPathAssigned)
        {
            Log.Error(
                $"ViewManager could not instantiate IViewData of Type {viewData.GetType().Name} as its AssetReferencePrefab is not assigned."
            );
            return null;
        }

        if (reference.asset is null)
            Log.Error($"ViewManager makes no {typeof(T).Name}: {reference.path} is in no loaded bundle, or it is damaged.");
        return reference.asset;
    }
}

/// <param name="totalViewDatas">The view data used since unused assets were last unloaded.</param>
public readonly record struct ViewManagerInfo(int totalActiveReferences, int totalViewDatas, int totalViews);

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

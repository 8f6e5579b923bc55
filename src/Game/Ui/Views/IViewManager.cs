using Tessaro.Engine;

namespace Vantor;

/// <summary>Makes and removes everything that the game shows. A view stands, and was handed over, when the call returns.</summary>
public interface IViewManager
{
    void Load(SceneObject mainCanvas, Action<IViewManager>? callback);

    void Cleanup();

    /// <summary>On the main canvas. Where no view can be made, the log says why and nothing is handed over.</summary>
    void Add<T>(IViewData viewData, Action<T> onViewAdded)
        where T : class, IView;

    void Add<T>(IViewData viewData, Transform parentContainer, Action<T> onViewAdded)
        where T : class, IView;

    void Remove(IView? view);

    IEnumerable<TView> TryGetAll<TView, TViewData>()
        where TView : class, IView
        where TViewData : class, IViewData;

    bool IsManaging(IView view);

    /// <summary>Forgets what the views were made of that are all gone.</summary>
    void UnloadUnusedAssets();

    ViewManagerInfo GetStateInfo();

    string LogStateSummary();
}

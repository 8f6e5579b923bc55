using Tessaro.Engine;

namespace Vantor;

/// <summary>The scrolling list of one tab. It holds one page of rows at a time.</summary>
public sealed class LeaderboardListView : LivingComponent
{
    [Authored]
    private AdvancedLayoutGroup rows = null!;

    private readonly List<ViewTemplate> views = [];
    private ScreenServices services = null!;
    private IDialog dialog = null!;
    private Lifetime? page;

    [Authored]
    public CustomScroller scroller { get; private set; } = null!;

    /// <summary>Rows, dividers and buttons, from top to bottom.</summary>
    public IReadOnlyList<ViewTemplate> Views => views;

    /// <summary>Null where the page doesn't have the player.</summary>
    public LeaderboardListingView? PlayerRow =>
        views.OfType<LeaderboardListingView>().FirstOrDefault(row => row.leaderboardEntry.isPlayer);

    public void Init(ScreenServices services, IDialog dialog, Lifetime dialogLifetime)
    {
        (this.services, this.dialog) = (services, dialog);
        scroller.Init(services.globalUpdateManager);
        dialogLifetime.OnEnd(Clear);
    }

    /// <summary>Replaces the page.</summary>
    /// <param name="addRows">Calls <see cref="Add"/> for each row.</param>
    public void Fill(Action addRows)
    {
        Clear();
        page = lifetime.Nested();
        addRows();
        rows.Unlock(updateContents: true);
        scroller.SnapToTarget(CustomScroller.SnapTarget.Top);
        LayerPage(page);
    }

    /// <summary>The row starts hidden. The scroller shows those that are in sight.</summary>
    public TView Add<TView>(IViewData viewData)
        where TView : ViewTemplate, IHideable
    {
        var view = page!.AddView<TView>(services.viewManager, viewData, rows.Transform);
        views.Add(view);
        view.Hide();
        return view;
    }

    public void Clear()
    {
        rows.Lock(); // or each row that comes or goes would lay out all the others
        scroller.CancelAutoScroll();
        scroller.CancelManualDrag();
        page?.End();
        views.Clear();
    }

    public void ScrollTo(ViewTemplate? row)
    {
        if (row is not null)
            scroller.ScrollToRow(row.Transform);
    }

    /// <summary>Rows lie directly above their dialog, also when another dialog has opened meanwhile.</summary>
    private void LayerPage(Lifetime shown)
    {
        var layers = new LayerableComponentSet();
        foreach (var view in views)
        {
            layers.Add(view.layerableElements);
            layers.Add(view.layerableText);
        }

        var below = dialog.layerables.Last();
        dialog.layerables.Add(layers);
        if (services.layerManager.IsManaging(below))
            services.layerManager.InsertAfter(layers, below);
        shown.OnEnd(() =>
        {
            dialog.layerables.Remove(layers);
            services.layerManager.Remove(layers);
        });
    }
}

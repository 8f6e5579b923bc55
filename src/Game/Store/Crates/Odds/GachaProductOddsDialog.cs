using Tessaro.Engine;

namespace Vantor;

/// <summary>Lists a crate's odds: its cards by rarity, then its currencies.</summary>
public sealed class GachaProductOddsDialog : ClosableDialog
{
    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    protected override string CloseSound => VantorAudioDataBase.WINDOW_CLOSE;

    /// <summary>The dialog removes itself when it is closed, and when its owner's lifetime ends.</summary>
    public static void Show(VantorGachaRewardData crate, Lifetime owner, ScreenServices services) =>
        services.OpenWindow<GachaProductOddsDialog>(made => made.Init(new CrateOdds(crate, services), services), owner);

    public void Init(CrateOdds odds, ScreenServices services)
    {
        this.services = services;
        BuildTableView(odds);
        layoutGroup.ForceUpdateContents();
        FitToRows();
        scroller.Init(layoutGroup, services.globalUpdateManager);
        closeButton.onClick += HandleClosePress;
    }

    /// <summary>A short list makes the dialog lower. A long one scrolls.</summary>
    private void FitToRows()
    {
        var spare = scroller.Transform.Size.Y - layoutGroup.contentRect.Height;
        Transform.Size = Transform.Size with { Y = Transform.Size.Y - Math.Max(0, spare) };
    }

    private void BuildTableView(CrateOdds odds)
    {
        foreach (var data in services.viewDataManager.GetAll<GachaProductOddsCategoryViewData>(data => data.IsActive))
        {
            var section = lifetime.AddView<GachaProductOddsCategoryView>(services.viewManager, data, layoutGroup.Transform);
            section.Init(data, odds.CalculateAndSortOdds(data.sortingOption), services);
            StackChild(section);
        }
    }
}

[Authored]
public sealed class GachaProductOddsDialogData : ViewDataTemplate, IDialogViewData;

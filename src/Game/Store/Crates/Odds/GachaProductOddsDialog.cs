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
        services.OpenWindow<GachaProductOddsDialog, GachaProductOddsDialogData>(
            made => made.Init(new CrateOdds(crate, services), services),
            owner
        );

    public void Init(CrateOdds odds, ScreenServices services)
    {
        this.services = services;
        BuildTableView(odds);
        layoutGroup.ForceUpdateContents();
        scroller.Init(layoutGroup, services.globalUpdateManager);
        closeButton.onClick += HandleClosePress;
    }

    /// <summary>A list without rows is left out.</summary>
    private void BuildTableView(CrateOdds odds)
    {
        foreach (var data in services.viewDataManager.GetAll<GachaProductOddsCategoryViewData>(data => data.IsActive))
        {
            if (odds.CalculateAndSortOdds(data.sortingOption) is not { Length: > 0 } rows)
                continue;

            var section = lifetime.AddView<GachaProductOddsCategoryView>(services.viewManager, data, layoutGroup.Transform);
            section.Init(data, rows, services);
            StackChild(section);
        }
    }
}

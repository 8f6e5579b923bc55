using Tessaro.Engine;

namespace Vantor;

/// <summary>Lists a crate's odds: its cards by rarity, then its currencies.</summary>
public sealed class GachaProductOddsDialog : PopupView, IDialog
{
    [Authored]
    private TzoButton closeButton = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    private ScreenServices services = null!;

    /// <summary>It asks to be closed. The subscriber removes it.</summary>
    public event Action? onClosePress;

    /// <summary>The dialog removes itself when it is closed, and when its owner's lifetime ends.</summary>
    public static void Show(VantorGachaRewardData crate, Lifetime owner, ScreenServices services)
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.WINDOW_OPEN);
        var (dialog, close) = services.Open<GachaProductOddsDialog, GachaProductOddsDialogData>(made =>
            made.Init(new CrateOdds(crate, services), services)
        );
        var open = owner.Nested();
        open.OnEnd(close);
        dialog.onClosePress += open.End;
    }

    public void Init(CrateOdds odds, ScreenServices services)
    {
        this.services = services;
        BuildTableView(odds);
        layoutGroup.ForceUpdateContents();
        scroller.Init(layoutGroup, services.globalUpdateManager);
        layerables = new LayerableGroup([_layerableElements, _layerableText]);
        closeButton.onClick += HandleClosePress;
    }

    public void HandleClosePress()
    {
        services.audioController.PlaySFXSound("sfx_ui_window_close");
        onClosePress?.Invoke();
    }

    public override void HandleUnderlayPress() => HandleClosePress();

    public override void HandleBackButtonPressed()
    {
        if (!isTransitioning)
            HandleClosePress();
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
            _layerableElements.Stack(section.layerableElements);
            _layerableText.Stack(section.layerableText);
        }
    }
}

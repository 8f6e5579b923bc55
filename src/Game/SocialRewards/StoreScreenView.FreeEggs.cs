/*
 * Puts a row for free eggs into the store and opens their dialog when the row is pressed.
 * AddFreeEggsButton makes the row from its data template, sorts it into the layers for products
 * and texts, and then fills it through Init. No row is made while the reward manager and the data
 * have no free eggs to give.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The store's row with the free eggs.</summary>
public sealed partial class StoreScreenView
{
    private void AddFreeEggsButton()
    {
        if (!FreeEggsUtils.AreFreeEggsAvailable(services.rewardManager, services.dataManager))
            return;

        var data = services.viewDataManager.Get<FreeEggsStoreButtonSectionData>();
        var row = lifetime.AddView<FreeEggsStoreButtonSection>(services.viewManager, data, layoutGroup.Transform);
        lifetime.Layer(services.layerManager, row, productElementsLayer, productTextLayer);
        row.Init(data, isEnable: true);
        row.onPress += services.WithClick(services.ShowFreeEggsDialog);
    }
}

/// <summary>The row among the store's eggs that leads to the <see cref="FreeEggsDialog"/>.</summary>
public sealed class FreeEggsStoreButtonSection : GenericDialogButtonBase
{
    [Authored]
    private TzoButton button = null!;

    [Authored]
    private Label freeEggsLabel = null!;

    [Authored]
    private Label buttonLabel = null!;

    /// <summary>
    /// Call it once for a row, as each call subscribes HandlePress to the button again.
    /// </summary>
    public void Init(FreeEggsStoreButtonSectionData data, bool isEnable)
    {
        (freeEggsLabel.Text, buttonLabel.Text) = (data.freeEggsLabelLoc, data.buttonLabelLoc);
        button.SetEnabled(isEnable);
        button.onClick += HandlePress;
    }
}

[Authored]
public sealed class FreeEggsStoreButtonSectionData : ViewDataTemplate
{
    public LocalizableString buttonLabelLoc = null!;
    public LocalizableString freeEggsLabelLoc = null!;
}

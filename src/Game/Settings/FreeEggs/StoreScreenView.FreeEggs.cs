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
        row.onPress += () =>
        {
            services.audioController.PlaySFXSound(VantorAudioDataBase.SUBCLICK);
            services.ShowFreeEggsDialog();
        };
    }
}

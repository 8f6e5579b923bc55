using System.Collections;
using Tessaro.Engine;

namespace Vantor;

/// <summary>The tiles of a summary, which appear one after the other and scroll if they are many.</summary>
public sealed class RewardTileGrid : LivingComponent
{
    [Authored]
    private AdvancedLayoutGroup layoutGroup = null!;

    [Authored]
    private CustomScroller scroller = null!;

    [Authored]
    private float delayCardShowInterval = 0.1f;

    [Authored]
    private float timeAmountTextFade = 0.3f;

    private ScreenServices services = null!;
    private List<(SummaryRewardContainerView View, double Amount)> tiles = [];

    /// <summary>Makes the tiles, still hidden.</summary>
    public void Init(List<RewardResult> rewards, ScreenServices services)
    {
        this.services = services;
        tiles = rewards.ConvertAll(reward => (AddTile(reward.currencyId), reward.amount));
        layoutGroup.ForceUpdateContents();
        scroller.Init(layoutGroup, services.globalUpdateManager);
    }

    /// <summary>Ends when the amounts begin to fade in.</summary>
    public IEnumerator Present()
    {
        yield return new Seconds(delayCardShowInterval);
        foreach (var tile in tiles)
        {
            tile.View.Show();
            services.audioController.PlaySFXSound(VantorAudioDataBase.REWARD_PRESENTED);
            yield return new Seconds(delayCardShowInterval);
        }

        foreach (var tile in tiles)
            tile.View.ShowAmountText(tile.Amount, timeAmountTextFade);
    }

    private SummaryRewardContainerView AddTile(string currencyId)
    {
        var tile = lifetime.AddView<SummaryRewardContainerView, SummaryRewardContainerViewData>(services, layoutGroup.Transform);
        tile.Init(services.currencyManager.GetCurrency(currencyId).currencyData, services);
        tile.Hide();
        return tile;
    }
}

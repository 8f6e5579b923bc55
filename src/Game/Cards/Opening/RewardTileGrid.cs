using System.Collections;
using Tessaro.Core;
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

    /// <summary>The sign that there are more tiles below.</summary>
    [Authored]
    private LayerableComponentSet moreSign = new();

    [Authored, Layer]
    private int moreSignLayer;

    private ScreenServices services = null!;
    private List<(SummaryRewardContainerView View, double Amount)> tiles = [];

    /// <summary>Makes the tiles, still hidden.</summary>
    public void Init(List<RewardResult> rewards, ScreenServices services)
    {
        this.services = services;
        tiles = rewards.ConvertAll(reward => (AddTile(reward.currencyId), reward.amount));
        lifetime.Layer(services.layerManager, moreSign, moreSignLayer); // after the tiles, which it covers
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
        var tile = lifetime.AddView<SummaryRewardContainerView>(services, layoutGroup.Transform);
        tile.Init(services.currencyManager.GetCurrency(currencyId).currencyData, services);
        tile.Hide();
        return tile;
    }
}

/// <summary>A reward's tile with its amount, for the summary of a crate or a season. It takes its place on the layers itself.</summary>
/// <remarks>Not an <see cref="IHideable"/>: a list would hide and show it while scrolling, and its clips would play each
/// time.</remarks>
public sealed class SummaryRewardContainerView : ViewTemplate
{
    [Authored]
    private Label amountLabel = null!;

    [Authored]
    private Animator animator = null!;

    [Authored]
    private Transform rewardDisplayContiner = null!;

    [Authored, Layer]
    private int cardElementsLayer;

    public void Init(ICurrencyData reward, ScreenServices services)
    {
        var isNew = reward is VantorCurrencyData card && services.presentationManager.IsNewCardInRewardsResult(card);
        lifetime.AddRewardCard(services, reward.id, rewardDisplayContiner, cardElementsLayer, isNew);
        lifetime.Layer(services.layerManager, this, cardElementsLayer, cardElementsLayer);
        amountLabel.Text = "";
    }

    public void ShowAmountText(double count, float fadeTime)
    {
        amountLabel.Text = $"x{NumberFormatter.FormatDouble(count)}";
        lifetime.Run(DialogUtility.TransitAlphaText(0, 1, fadeTime, null, amountLabel));
    }

    public void Show() => animator.Play("Show");

    public void Hide()
    {
        animator.Play("Hide");
        animator.Sample();
    }
}

[Authored]
public sealed class SummaryRewardContainerViewData : ViewDataTemplate;

using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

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

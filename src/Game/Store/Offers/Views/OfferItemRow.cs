using Tessaro.Engine;

namespace Vantor;

/// <summary>Up to three of an offer's rewards side by side. Fewer are drawn larger.</summary>
public sealed class OfferItemRow : Component
{
    public const int Places = 3;

    private const float Spacing = 240;

    [Authored]
    private CurrencyItemViewReferences[] items = [];

    /// <summary>By how much the row grows for each place that stays empty.</summary>
    [Authored]
    private float growth;

    /// <param name="set">Takes the cards.</param>
    public void Show(IEnumerable<BundleRewardItem> rewards, LayerableComponentSet set, Lifetime lifetime, ScreenServices services)
    {
        var shown = rewards.Take(Places).ToArray();
        var scale = 1 + growth * (Places - shown.Length);
        foreach (var (index, (place, reward)) in items.Zip(shown).Index())
        {
            place.Object.IsActiveSelf = true;
            place.Transform.Offset = new((index - (shown.Length - 1) / 2f) * Spacing * scale, 0);
            place.Transform.LocalScale = new(scale);
            place.Show(reward, lifetime, services).FlattenOntoLayerable(set);
        }
    }
}

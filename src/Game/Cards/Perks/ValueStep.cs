using Tessaro.Engine;

namespace Vantor;

/// <summary>A value now, an arrow, and the value after the next upgrade.</summary>
public sealed class ValueStep : Component
{
    [Authored]
    private Label currentValue = null!;

    [Authored]
    private Label nextValue = null!;

    [Authored]
    private Sprite nextArrow = null!;

    /// <summary>Stands in the middle when no step follows.</summary>
    [Authored]
    private Label soleValue = null!;

    public string current => currentValue.Text;

    public string next => nextValue.Text;

    /// <summary>What a perk gives at a level, such as "x2.5".</summary>
    public static string Write(ModifierData modifier, int level, SharedViewData shared) =>
        shared.GetMultiplierText(modifier.modifierType, Economy.ModifierApplyRoundingStrategy(modifier.GetAmount(level)));

    /// <summary>What a perk gives at the card's level and at the next.</summary>
    public void Show(ModifierData modifier, VantorCurrency card, SharedViewData shared)
    {
        var hasNext = !card.isMaxLevel && card.currentLevel + 1 < modifier.amounts.Length;
        Show(
            Write(modifier, card.currentLevel, shared),
            hasNext ? Write(modifier, card.currentLevel + 1, shared) : null,
            card,
            shared
        );
    }

    /// <summary>The step is green while the card can be upgraded.</summary>
    public void Show(string current, string? next, VantorCurrency card, SharedViewData shared)
    {
        Show(current, next);
        nextArrow.Colour = card.CanUpgrade() ? shared.upgradeableTintColor : shared.unaffordableTintColor;
        nextValue.Colour = card.isMaxLevel ? shared.maxLevelDarkGreenColor : nextArrow.Colour;
    }

    /// <param name="next">Null at the last level.</param>
    public void Show(string current, string? next)
    {
        (currentValue.Text, soleValue.Text, nextValue.Text) = (current, current, next ?? "");
        currentValue.Object.IsActiveSelf = nextValue.Object.IsActiveSelf = nextArrow.Object.IsActiveSelf = next is not null;
        soleValue.Object.IsActiveSelf = next is null;
    }
}

/*
 * Authored tint colours that default to neutral values, so an event only has to supply those it
 * changes. EntitiesDataBase indexes it as a single entry by its type, and an event's copy replaces
 * an existing one through the override class.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The colours with which an event tints the interface. Outside events there may be no such data.</summary>
[Authored, NullableEntity]
public sealed class SharedTintViewData : DataAsset, IViewData
{
    /// <summary>
    /// About 0.176 in each channel, fully opaque.
    /// </summary>
    private static readonly Colour Grey = new(45 / 255f, 45 / 255f, 45 / 255f, 1);

    [Authored]
    public Colour tintDominant { get; private set; } = Colour.White;

    [Authored("tintHighlight")]
    public Colour tintHightlight { get; private set; } = Colour.White;

    [Authored]
    public Colour tintShadow { get; private set; } = Colour.White;

    [Authored("tintHudHighlight")]
    public Colour tintHudHightlight { get; private set; } = Colour.White;

    [Authored]
    public Colour tintHudBar { get; private set; } = Colour.White;

    [Authored]
    public Colour tintHudCurrencyBackground { get; private set; } = Colour.White;

    [Authored]
    public Colour tintEventBarBackground { get; private set; } = Colour.White;

    [Authored]
    public Colour tintTextBackground { get; private set; } = Colour.White;

    /// <summary>
    /// The three scheme colours start dark grey, where the tints above start white.
    /// </summary>
    [Authored]
    public Colour tintSchemeBackground { get; private set; } = Grey;

    [Authored]
    public Colour tintSchemeStackGradient { get; private set; } = Grey;

    [Authored]
    public Colour tintSchemeStackGradientTop { get; private set; } = Grey;

    /// <summary>
    /// The interface demands this method, but colours have no prefab, so calling it throws.
    /// </summary>
    public AssetReferencePrefab GetAssetReference() => throw new NotImplementedException("Colours have no view.");
}

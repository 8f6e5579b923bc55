/*
 * Shows the gift's picture, a line of text and the quantity, which arrives as finished text and
 * isn't formatted here.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>What the video pays.</summary>
public sealed class VideoAdForCurrencyDialogRewardSection : GenericDialogSectionBase
{
    [Authored]
    private Sprite sprite = null!;

    [Authored]
    private Label flavourText = null!;

    [Authored]
    private Label quantityText = null!;

    public void Init(Picture? picture, string text, string quantity) =>
        (sprite.Picture, flavourText.Text, quantityText.Text) = (picture, text, quantity);
}

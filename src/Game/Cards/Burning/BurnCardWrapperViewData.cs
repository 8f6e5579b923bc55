using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BurnCardWrapperViewData : ViewDataTemplate
{
    public Colour noSelectedCardsAmountBGColor;
    public Colour someSelectedCardsAmountBGColor;

    /// <summary>
    /// How many copies each tick of a held button adds. After the given time, this number grows by the factor with each tick.
    /// </summary>
    public int sellCardIncrement = 1;
    public float sellCardIncrementFactor = 1.25f;
    public float sellCardIncrementTime = 0.2f;
}

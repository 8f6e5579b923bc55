using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class BurnCardWrapperViewData : ViewDataTemplate
{
    public Colour noSelectedCardsAmountBGColor;
    public Colour someSelectedCardsAmountBGColor;

    /// <summary>A held button's step. Once it has ticked for the time, the step grows by the factor with each tick.</summary>
    public int sellCardIncrement = 1;
    public float sellCardIncrementFactor = 1.25f;
    public float sellCardIncrementTime = 0.2f;
}

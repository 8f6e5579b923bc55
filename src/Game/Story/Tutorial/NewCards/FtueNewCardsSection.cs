using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme card with a gang card beside it.</summary>
public sealed class FtueNewCardsSection : FtueNewSingleCardSection
{
    [Authored]
    private Transform gangCardContainer = null!;

    public void Init(string schemeCardId, string gangCardId, ScreenServices services)
    {
        Init(schemeCardId, services);
        InitCard(gangCardId, gangCardContainer, services);
    }
}

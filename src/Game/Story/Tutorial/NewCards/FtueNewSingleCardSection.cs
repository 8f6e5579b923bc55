/*
 * Shows one card or currency by its id in a container and adds a sparkle effect, which is tied to
 * the section's lifetime and layered with its elements.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A card or a currency in its glow.</summary>
public sealed class FtueNewSingleCardSection : FtueCardTileSection
{
    [Authored]
    private Transform cardContainer = null!;

    [Authored]
    private Transform sparkleContainer = null!;

    public void Init(string cardId, ScreenServices services)
    {
        InitCard(cardId, cardContainer, services);
        lifetime.AddEffect<CardUnlockSparkleViewData>(services, sparkleContainer, _layerableElements);
    }
}

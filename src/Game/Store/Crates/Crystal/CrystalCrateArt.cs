using Tessaro.Engine;

namespace Vantor;

/// <summary>The colours of the crystal crate's tile or dialog, in the alley or at an event. One that is left out stays the template's.</summary>
[Authored]
public sealed class CrystalCrateArt
{
    public Colour? timerBanner;
    public Colour? panel;
    public Colour? crystalBacking;
    public Colour? crystalAmountText;
    public Colour? note;
}

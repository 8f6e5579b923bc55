using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows how much a breakpoint has just improved a scheme.</summary>
public sealed class SchemeBreakpointEffectView : SchemeStickerView
{
    public void Init(ModifierData modifierData, int currentBreakpointLevel, ViewDataManager viewDataManager)
    {
        var text = GetMultiplierText(
            modifierData.modifierType,
            modifierData.GetAmount(currentBreakpointLevel),
            modifierData.GetAmount(currentBreakpointLevel - 1)
        );
        Show(modifierData, text, viewDataManager);
    }

    /// <summary>The new value as a multiple of the old one. If the old value was 0, the new value itself.</summary>
    public static string GetMultiplierText(ModifierType modifierType, double newValue, double prevValue) =>
        modifierType.Write(Math.Round(prevValue == 0 ? newValue : newValue / prevValue, 2, MidpointRounding.AwayFromZero));
}

[Authored]
public sealed class SchemeBreakpointEffectViewData : ViewDataTemplate;

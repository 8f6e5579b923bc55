namespace Vantor;

/// <summary>The cheats' handle on the free crate's tile. It is in the <see cref="ServiceLocator"/> as long as the tile exists.</summary>
public sealed class TimerGachaService(TimerGachaProductView timerGachaProduct)
{
    /// <summary>Makes the crate ready.</summary>
    /// <param name="enabled">Makes no difference.</param>
    public void ToggleState(bool enabled) => timerGachaProduct.EnableTimerGachaCheat();
}

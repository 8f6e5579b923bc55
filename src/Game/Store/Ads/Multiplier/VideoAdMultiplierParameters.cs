/*
 * Bundles what VideoAdMultiplier needs and checks arguments as the fields are set. A default value
 * of this struct bypasses the constructor and its checks, leaving every field null.
 */
namespace Vantor;

public readonly struct VideoAdMultiplierParameters(
    ITimerService timerService,
    IActionManager actionManager,
    IEconomy economy,
    VideoAdMultiplierData videoAdMultiplierData,
    VantorContent vantorContent
)
{
    public readonly IActionManager actionManager = Required(actionManager, 1);
    public readonly ITimerService timerService = timerService;
    public readonly IEconomy economy = Required(economy, 2);
    public readonly VideoAdMultiplierData videoAdMultiplierData = Required(videoAdMultiplierData, 3);
    public readonly VantorContent vantorContent = Required(vantorContent, 4);

    /// <summary>
    /// Positions count from zero, with timerService as 0: a null economy gives "Argument 2 cannot
    /// be null".
    /// </summary>
    private static T Required<T>(T? argument, int position)
        where T : class => argument ?? throw new ArgumentNullException(null, $"Argument {position} cannot be null");
}

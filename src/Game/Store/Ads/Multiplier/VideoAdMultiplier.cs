/*
 * Registers itself with the economy and raises a value only while the saved record has time left.
 * AddTime queues an action that gets the reason and the multiplier's data, and the remaining time
 * is read back from the saved record. No timer runs here: the end is noticed when someone reads
 * isActive, which then tells the subscribers.
 */
using System.Globalization;

namespace Vantor;

/// <summary>
/// Raises the schemes' income for the time that videos have paid for. It is always part of the economy, and does nothing
/// after that time.
/// </summary>
public sealed class VideoAdMultiplier : IModifier
{
    /// <summary>Milliseconds: this close to the longest duration, no further video is offered.</summary>
    public const long THRESHOLD_FOR_DIALOG = 60000;

    private readonly VideoAdMultiplierParameters parameters;
    /// <summary>
    /// What isActive last reported. It starts as false, so the first read with time left raises the
    /// event.
    /// </summary>
    private bool wasActive;

    public VideoAdMultiplier(VideoAdMultiplierParameters parameters)
    {
        this.parameters = parameters;
        modifierData = new BoundModifiers(parameters.videoAdMultiplierData.modifierDatas, static () => 0);
        // Comes last, so that the economy receives a modifier whose data is already set.
        RegisterModifier(parameters.economy);
    }

    /// <summary>A change is noticed when <see cref="isActive"/> is next read.</summary>
    public event Action<bool>? onVideoAdMultiplierBecameActive;

    public IVideoAdMultiplierData videoAdMultiplierData => parameters.videoAdMultiplierData;

    public IModifierData modifierData { get; }

    /// <summary>In milliseconds.</summary>
    public long remainingVideoAdMultiplierDuration => Saved.remainingVideoAdMultiplierDuration;

    public long videoAdMultiplierEndTime => Saved.adMultiplierEndTime;

    /// <summary>
    /// Seconds from the data meet milliseconds from the save. With a maxDuration of 7200 the limit
    /// is 7200 * 1000 - 60000 = 7140000, and a remaining time of exactly that already gives false.
    /// </summary>
    public bool canWatchMore =>
        remainingVideoAdMultiplierDuration < videoAdMultiplierData.maxDuration * 1000 - THRESHOLD_FOR_DIALOG;

    /// <summary>
    /// Invariant, so that 2.5 has a point in every language. The first modifier needs at least one
    /// amount.
    /// </summary>
    public string factorText => videoAdMultiplierData.modifier.amounts[0].ToString(CultureInfo.InvariantCulture);

    public bool isActive
    {
        get
        {
            var runs = remainingVideoAdMultiplierDuration > 0;
            if (runs != wasActive)
            {
                // Stored before the event is raised, so that a subscriber who reads isActive again
                // doesn't set it off once more.
                wasActive = runs;
                onVideoAdMultiplierBecameActive?.Invoke(runs);
            }

            return runs;
        }
    }

    private VantorContentSavedData Saved => parameters.vantorContent.vantorContentSavedData;

    public void AddTime(AdMultiplierAwardReason reason)
    {
        parameters.actionManager.QueueAction(
            new ActivateVideoAdMultiplierAction(parameters.timerService, parameters.vantorContent, videoAdMultiplierData, reason)
        );
        // Raised even if the multiplier was running already, so that the labels take up the longer
        // time. Reading isActive may raise it as well, so subscribers must bear repeats.
        onVideoAdMultiplierBecameActive?.Invoke(isActive);
    }

    public void RegisterModifier(IEconomy economy) => economy.RegisterModifer(this);

    public void UnregisterModifier(IEconomy economy) => economy.UnregisterModifier(this);

    public void ApplyModifiers(IModifiable modifiable, string category, ref double value, int additionalLevels) =>
        throw new NotImplementedException("The economy applies the multiplier row by row.");

    public void ApplyModifiers(ModifierData modifierDataToApply, ref double value, int additionalLevels)
    {
        // The modifier stays registered after its time, so this check is what stops the effect.
        if (isActive)
            modifierDataToApply.Apply(additionalLevels, ref value);
    }
}

using System.Globalization;

namespace Vantor;

/// <summary>Why a video's reward was paid.</summary>
public enum AdMultiplierAwardReason
{
    AdNotAvailable = -1,
    AdViewed = 0,
    AdFailedToLoad = 1,
}

/// <summary>
/// Raises the schemes' income for the time that videos have paid for. It is always part of the economy, and does nothing
/// after that time.
/// </summary>
public sealed class VideoAdMultiplier : IModifier
{
    /// <summary>Milliseconds: this close to the longest duration, no further video is offered.</summary>
    public const long THRESHOLD_FOR_DIALOG = 60000;

    private readonly VideoAdMultiplierParameters parameters;
    private bool wasActive;

    public VideoAdMultiplier(VideoAdMultiplierParameters parameters)
    {
        this.parameters = parameters;
        modifierData = new BoundModifiers(parameters.videoAdMultiplierData.modifierDatas, static () => 0);
        RegisterModifier(parameters.economy);
    }

    /// <summary>A change is noticed when <see cref="isActive"/> is next read.</summary>
    public event Action<bool>? onVideoAdMultiplierBecameActive;

    public IVideoAdMultiplierData videoAdMultiplierData => parameters.videoAdMultiplierData;

    public IModifierData modifierData { get; }

    /// <summary>In milliseconds.</summary>
    public long remainingVideoAdMultiplierDuration => Saved.remainingVideoAdMultiplierDuration;

    public long videoAdMultiplierEndTime => Saved.adMultiplierEndTime;

    public bool canWatchMore =>
        remainingVideoAdMultiplierDuration < videoAdMultiplierData.maxDuration * 1000 - THRESHOLD_FOR_DIALOG;

    public string factorText => videoAdMultiplierData.modifier.amounts[0].ToString(CultureInfo.InvariantCulture);

    public bool isActive
    {
        get
        {
            var runs = remainingVideoAdMultiplierDuration > 0;
            if (runs != wasActive)
            {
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
        onVideoAdMultiplierBecameActive?.Invoke(isActive);
    }

    public void RegisterModifier(IEconomy economy) => economy.RegisterModifer(this);

    public void UnregisterModifier(IEconomy economy) => economy.UnregisterModifier(this);

    public void ApplyModifiers(IModifiable modifiable, string category, ref double value, int additionalLevels) =>
        throw new NotImplementedException("The economy applies the multiplier row by row.");

    public void ApplyModifiers(ModifierData modifierDataToApply, ref double value, int additionalLevels)
    {
        if (isActive)
            modifierDataToApply.Apply(additionalLevels, ref value);
    }
}

public interface IVideoAdMultiplierData : IVantorStaticData, IModifierData
{
    long duration { get; }

    long maxDuration { get; }

    ModifierData modifier { get; }
}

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

    private static T Required<T>(T? argument, int position)
        where T : class => argument ?? throw new ArgumentNullException(null, $"Argument {position} cannot be null");
}

/// <summary>What watched ads do to the income for a while. Times are in seconds.</summary>
[DataProviderGenerator("VideoAdMultiplierData", automap: true)]
[GuidReferenceable(typeof(IVideoAdMultiplierData))]
public sealed class VideoAdMultiplierData : IVideoAdMultiplierData
{
    public VideoAdMultiplierData() { }

    public VideoAdMultiplierData(string id, string dataName, long duration, long maxDuration, ModifierData[] modifierDatas)
    {
        this.id = id;
        this.dataName = dataName;
        this.duration = duration;
        this.maxDuration = maxDuration;
        this.modifierDatas = modifierDatas;
    }

    public VideoAdMultiplierData(VideoAdMultiplierData other)
        : this(NewId.Text(), other.dataName, other.duration, other.maxDuration, other.modifierDatas) { }

    [field: CSVDataProviderProperty("VideoAdMultiplier"), FlatBufferProviderProperty]
    public string id { get; set; } = "";

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; set; } = "";

    public string? assetName => null;

    /// <summary>What one ad adds.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long duration { get; set; }

    /// <summary>The most that several ads can save up.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long maxDuration { get; set; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty]
    public ModifierData[] modifierDatas { get; set; } = [];

    public ModifierData modifier =>
        modifierDatas.FirstOrDefault() ?? throw new InvalidOperationException("VideoAdMultiplierData :: No modifier data found!");

    public bool isContentSpecific => false;

    public ISavedData CreateSavedData() =>
        throw new NotImplementedException("The content's saved record keeps the multiplier's end.");

    public static VideoAdMultiplierData Create() => new() { id = NewId.Text() };
}

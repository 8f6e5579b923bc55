namespace Tessaro.Services.Trackwell;

/// <summary>Holds nothing but what was earned and spent.</summary>
public sealed class CurrencyEvent() : TrackwellEvent("currency");

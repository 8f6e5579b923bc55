using Tessaro.Engine;

namespace Tessaro.Services.Localization;

/// <summary>Where every text asks for the language of this run.</summary>
public static class LocalizationManager
{
    private static Holder Current => Stage.Current.Get<Holder>();

    public static ILocalizationState instance =>
        Current.State ?? throw new NullReferenceException("[LocalizationManager] LocalizationState null. Call Initialize First");

    public static bool isInitialized => Current.State is not null;

    public static void Initialize(ILocalizationState state) => Current.State = state;

    private sealed class Holder
    {
        public ILocalizationState? State { get; set; }
    }
}

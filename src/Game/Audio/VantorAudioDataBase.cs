using Tessaro.Engine;
using Tessaro.Services.AudioController;

namespace Vantor;

/// <summary>The game's sounds, and which of them belongs to a currency, a rarity, a power or a scheme.</summary>
[Authored]
public sealed partial class VantorAudioDataBase : AudioDataBase
{
    private static readonly Dictionary<string, string> ModifierSounds = new()
    {
        [Economy.CATEGORY_ASCENSION_POWER] = MODIFIER_TRASH_POWER,
        [VantorEconomy.CATEGORY_BEER_POWER] = MODIFIER_BEER_POWER,
        [Economy.CATEGORY_BUSINESS_PAYOUT] = MODIFIER_CASH_POWER,
        [Economy.CATEGORY_BUSINESS_SPEED] = MODIFIER_TIME_POWER,
        [VantorEconomy.CATEGORY_CRYSTAL_POWER] = MODIFIER_CRYSTAL_POWER,
    };

    [Authored("schemeSound")]
    private List<SchemeAudioGroup> schemeAudioGroups = [];

    [Authored]
    private string cashCurrencyId = CurrencyIds.Cash;

    [Authored]
    private string eggCurrencyId = CurrencyIds.Eggs;

    [Authored]
    private string liquorCurrencyId = CurrencyIds.Beer;

    [Authored]
    private string legendaryRarityId = "";

    public VantorAudioDataBase() { }

    public VantorAudioDataBase(IEnumerable<AudioGroup> groups, params IEnumerable<RandomAudioGroup> randomGroups)
        : base(groups, randomGroups) { }

    public override void Init(int seed)
    {
        base.Init(seed);
        foreach (var scheme in schemeAudioGroups.DistinctBy(group => group.audioClip))
            audioLookup.Add(scheme.id, scheme);
    }

    public string GetCurrencyCollectAudioClipId(string currencyId) =>
        Choose(currencyId, CASH_COLLECT, EGG_COLLECT, LIQUOR_COLLECT, CARD_COLLECT);

    public string GetCurrencyHitsWalletId(string currencyId) =>
        Choose(currencyId, CASH_HITS_WALLET, EGG_HITS_WALLET, LIQUOR_HITS_WALLET, CARD_HITSWALLET);

    public string GetCardPresentedId(string rarityId) => rarityId == legendaryRarityId ? FANCY_CARD : CARD;

    /// <summary>Empty for a category without a sound.</summary>
    public string GetModifierSFXId(string? modifierCategory) => ModifierSounds.GetValueOrDefault(modifierCategory ?? "", "");

    /// <summary>Empty for a scheme without a sound.</summary>
    public string GetSchemeActivationSFXId(string schemeId) =>
        schemeAudioGroups.Find(group => group.schemeId == schemeId)?.id ?? "";

    private string Choose(string currencyId, string cash, string egg, string liquor, string card) =>
        currencyId == cashCurrencyId ? cash
        : currencyId == eggCurrencyId ? egg
        : currencyId == liquorCurrencyId ? liquor
        : card;
}

/// <summary>What a scheme sounds like when it opens.</summary>
[Authored]
public sealed class SchemeAudioGroup : IAudioGroup
{
    [Authored("clip")]
    private SoundClip audioClipRef = null!;

    [Authored("scheme")]
    public string schemeId { get; private set; } = null!;

    [Authored("volume")]
    public float volumeScale { get; private set; } = 1;

    public SoundClip audioClip => audioClipRef;

    public string id => audioClipRef.Name;
}

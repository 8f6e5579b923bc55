using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The side of a speech bubble on which its tail is.</summary>
public enum SpeechBubblePosition
{
    Top = 0,
    Left = 1,
    Right = 2,
}

/// <summary>A scheme's scene and its characters. Each list has one entry for each character, in the scheme's order.</summary>
public sealed class SchemeView : LivingComponent, IView
{
    private const float SecondsToRunDown = 0.6f;

    /// <summary>How fast a machine runs for a moment when customers come in.</summary>
    private const float RushedPace = 3.5f;

    private readonly Dictionary<string, CharacterView> characterViews = [];
    private readonly HashSet<VantorCurrency> awaitedCards = [];
    private IBusiness business = null!;
    private ScreenServices services = null!;
    private CardUnlockPresentationBase? cardUnlockPresentation;
    private float pace;

    [Authored]
    private Skeleton[] machines = [];

    [Authored]
    public CharacterSlotLayer[] characterSlotLayers { get; private set; } = [];

    public IEnumerable<Graphic> backgroundSpriteRenderers => Object.GetBelow<Graphic>(includeInactive: true);

    /// <summary>The clip that each character plays here. A character without one plays its default clip.</summary>
    [Authored]
    public string[] characterPoses { get; private set; } = [];

    /// <summary>Where a character's speech bubble hangs.</summary>
    [Authored]
    public Transform[] speechBubbleTransforms { get; private set; } = [];

    [Authored]
    public SpeechBubblePosition[] speechBubblePositions { get; private set; } = [];

    /// <summary>Objects that are only animated while the player owns the scheme.</summary>
    [Authored]
    public SceneObject[] optionalAnimations { get; private set; } = [];

    public SceneObject gameObject => Object;

    /// <summary>Machines work while the scheme earns.</summary>
    private float FullPace => business.businessStateType is BusinessStateType.Produce or BusinessStateType.AutoCollect ? 1 : 0;

    public void Init(IBusiness business, ScreenServices services)
    {
        (this.business, this.services) = (business, services);
        Transform.LocalPosition = Vector3.Zero;
        pace = FullPace;
        UpdateCharacterViews(episodeStart: true);
    }

    /// <summary>Shows the characters whose cards the player has, and adds the others when their cards arrive.</summary>
    /// <param name="episodeStart">True when the season starts, so no character is presented as new.</param>
    public void UpdateCharacterViews(bool episodeStart)
    {
        var isOwned = business.businessStateType != BusinessStateType.WaitToBuy;
        foreach (var animation in optionalAnimations)
            animation.IsActiveSelf = isOwned;
        if (!isOwned)
            return;

        var characterIds = business.businessData.associatedCharacterIds;
        for (var slot = 0; slot < Math.Min(characterIds.Length, characterSlotLayers.Length); slot++)
        {
            if (string.IsNullOrEmpty(characterIds[slot]) || characterViews.ContainsKey(characterIds[slot]))
                continue;

            var card = services.currencyManager.GetVantorCharacterCurrency(characterIds[slot]);
            if (card.isUnlocked)
                AddCharacter(characterIds[slot], slot, isNew: !episodeStart);
            else
                WaitFor(card);
        }
    }

    public void RushMachines() => pace = RushedPace;

    public void PlayActiveCharactersAnimation(bool looping, bool interrupt)
    {
        foreach (var character in characterViews.Values)
            character.PlayPoseAnimation(looping, interrupt);
    }

    protected override void OnUpdate()
    {
        if (business is null)
            return; // the scene is shown without a running game

        var most = Clock.Delta / SecondsToRunDown;
        pace = Math.Clamp(FullPace, pace - most, pace + most);
        foreach (var machine in machines)
            machine.TimeScale = pace;
    }

    private void AddCharacter(string characterId, int number, bool isNew)
    {
        var (slot, viewData) = (characterSlotLayers[number], services.viewDataManager.OfCharacter(characterId));
        var character = lifetime.AddView<CharacterView>(services.viewManager, viewData, slot.characterSlot);
        if (number < characterPoses.Length)
            character.SetPose(characterPoses[number]);
        character.Init();
        lifetime.Layer(services.layerManager, character.layerableElements, slot.sortingLayer);
        characterViews.Add(characterId, character);
        character.PlayPoseAnimation(business.businessStateType == BusinessStateType.AutoCollect, interrupt: true);
        if (isNew)
            character.PlayUnlockEffect(services.viewManager, services.viewDataManager, services.layerManager, slot.sortingLayer);
    }

    private void WaitFor(VantorCurrency card)
    {
        if (awaitedCards.Add(card))
            lifetime.Follow(card, nameof(card.onCurrencyChanged), HandleCurrencyChanged);
    }

    /// <summary>A character joins once its card has been shown.</summary>
    private void HandleCurrencyChanged()
    {
        var shown = services.presentationManager.currentCardUnlockPresentation;
        if (shown is null)
        {
            AddNewCharacters();
        }
        else if (shown != cardUnlockPresentation) // a cancelled presentation never completes
        {
            cardUnlockPresentation = shown;
            lifetime.Follow(shown, nameof(shown.onPresentationCompleteExtern), AddNewCharacters);
        }
    }

    private void AddNewCharacters() => UpdateCharacterViews(episodeStart: false);
}

/// <summary>A scheme's scene, icons and names.</summary>
public sealed class SchemeViewData : IDynamicViewData
{
    private const string SCHEME_PREFAB_PATH = "Prefabs/Schemes/Scenes/[NAME].prefab";
    private const string MISSING_SCHEME_PREFAB_PATH = "Assets/AssetBundles/_Global/Placeholders/Scheme_Placeholder.prefab";
    private const string SCHEME_ICON_PATH =
        "SpriteAtlases/SchemeIcons/SchemeIconsSmall_NoCircle/Scheme_Icon_[NAME]_Small_NoCircle.png";
    private const string SCHEME_ICON_WITH_BACKING_PATH =
        "SpriteAtlases/SchemeIcons/SchemeIconsSmall/Scheme_Icon_[NAME]_Small.png";

    private AssetReferencePrefab viewRef = new();
    private AssetReferenceSprite _schemeIcon = new();
    private AssetReferenceSprite _schemeIconWithBacking = new();
    private LocalizableString nameLocId = new();
    private LocalizableString shortNameLocId = new();

    public string id { get; private set; } = "";

    public bool isEvent => false;

    public Picture? schemeIcon => _schemeIcon.asset;

    public Picture? schemeIconWithBacking => _schemeIconWithBacking.asset;

    public string localizedName => nameLocId;

    public string localizedShortName => shortNameLocId;

    public AssetReferencePrefab GetAssetReference() => viewRef;

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent: false);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        var sprites = new RecordSprites(assetManager, assetName, overrideInEvent: false);
        id = dataId;
        nameLocId = new LocalizableString($"{dataId}.name");
        shortNameLocId = new LocalizableString($"{dataId}.shortName");
        viewRef = DynamicViewDataUtilities.SetAssetReferencePrefab(
            assetManager,
            assetName,
            SCHEME_PREFAB_PATH,
            MISSING_SCHEME_PREFAB_PATH,
            isOptional: false,
            overrideInEvent: false
        );
        _schemeIcon = sprites.At(SCHEME_ICON_PATH);
        _schemeIconWithBacking = sprites.At(SCHEME_ICON_WITH_BACKING_PATH);
    }
}

/// <summary>Where one character of a scheme stands.</summary>
[Authored]
public sealed class CharacterSlotLayer
{
    [Authored]
    public Transform characterSlot { get; private set; } = null!;

    [Authored, Layer]
    public int sortingLayer { get; private set; }
}

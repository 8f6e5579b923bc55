namespace Vantor;

/// <summary>The figures of a character: the one that works in schemes, and those of card dialogs and stories.</summary>
public sealed class CharacterViewData : IDynamicViewData
{
    private const string CHARACTER_PREFAB_PATH = "Characters/[NAME]/Scheme/[NAME].prefab";
    private const string CHARACTER_STORY_POINT_PREFAB_PATH = "Characters/[NAME]/CardDialog/[NAME]_Default.prefab";
    private const string CHARACTER_STORY_POINT_FLIPPED_PREFAB_PATH =
        "Characters/[NAME]_Flipped/CardDialog/[NAME]_Flipped_Default.prefab";
    private const string MISSING_CHARACTER_PREFAB_PATH = "Mockups/Character_Placeholder.prefab";

    private AssetReferencePrefab viewRef = new();

    public string id { get; private set; } = "";

    public bool isEvent => false;

    public string assetName { get; private set; } = "";

    public AssetReferencePrefab storyPointFigureRef { get; private set; } = new();

    /// <summary>Drawn for the other direction, where mirroring isn't enough.</summary>
    public AssetReferencePrefab flippedCardDetailsPrefabRef { get; private set; } = new();

    public AssetReferencePrefab GetAssetReference() => viewRef;

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent: false);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        AssetReferencePrefab Figure(string path) =>
            DynamicViewDataUtilities.SetAssetReferencePrefab(
                assetManager,
                assetName,
                path,
                MISSING_CHARACTER_PREFAB_PATH,
                isOptional: true,
                overrideInEvent: false
            );

        (id, this.assetName) = (dataId, assetName);
        viewRef = Figure(CHARACTER_PREFAB_PATH);
        storyPointFigureRef = Figure(CHARACTER_STORY_POINT_PREFAB_PATH);
        flippedCardDetailsPrefabRef = Figure(CHARACTER_STORY_POINT_FLIPPED_PREFAB_PATH);
    }
}

using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The figure of a character. Its own animation, the pose, shows what the character does for a living: it is played when
/// there is work, and held still otherwise.
/// </summary>
public sealed class CharacterView : ViewTemplate
{
    private const string FACE_SLOT_NAME = "face";
    private const string PUPILS_SLOT_NAME = "pupils";
    private const string FLIPPED_ANIMATION_NAME = "Flipped";

    public const string PUPIL_DIRECTION_AHEAD = "Ahead";
    public const string PUPIL_DIRECTION_THREE_QUARTER = "Quarter";

    private const int PoseTrack = 1;

    /// <summary>Breathes and blinks, also while the pose is held.</summary>
    private const string ALIVE_ANIMATION_NAME = "alive";

    private const int AliveTrack = 2;

    private string? animationName;

    [Authored]
    public Skeleton animation { get; private set; } = null!;

    public void Init()
    {
        Transform.LocalPosition = Vector3.Zero;
        animationName = animation.GetTrack(0)?.Clip.Name;
        StopPoseAnimation();
        if (!animation.HasClip(ALIVE_ANIMATION_NAME))
            return;

        var place = Transform.Position;
        animation.Play(AliveTrack, ALIVE_ANIMATION_NAME, loop: true).Time = MathF.Abs(place.X + place.Y); // neighbours don't blink together
    }

    /// <summary>Gives the character another job than its own. Call it before <see cref="Init"/>.</summary>
    public void SetPose(string clip) => animation.Play(0, clip, loop: true);

    /// <summary>Holds the first moment of the pose.</summary>
    public void StopPoseAnimation()
    {
        if (animationName is { } pose)
            animation.Play(PoseTrack, pose, loop: false).TimeScale = 0;
    }

    /// <param name="interrupt">false lets a pose that is being played come to its end instead</param>
    public void PlayPoseAnimation(bool looping, bool interrupt)
    {
        if (animationName is not { } pose)
            return;
        if (!interrupt && animation.GetTrack(PoseTrack) is { Time: > 0, IsComplete: false })
            return;

        animation.Play(PoseTrack, pose, looping);
    }

    public bool HasFlippedAnimation() => animation.HasClip(FLIPPED_ANIMATION_NAME);

    public void PlayFlippedAnimation()
    {
        if (animation.GetTrack(PoseTrack)?.Clip.Name == FLIPPED_ANIMATION_NAME)
            return;

        animation.Play(PoseTrack, FLIPPED_ANIMATION_NAME, loop: false).TimeScale = 0;
    }

    public string GetFaceSlotName() => FACE_SLOT_NAME;

    public IReadOnlyList<string> GetFaceAttachmentNames() => animation.GetSlotPictures(FACE_SLOT_NAME);

    public string GetPupilsSlotName() => PUPILS_SLOT_NAME;

    /// <summary>The pupils that fit a face.</summary>
    public IReadOnlyList<string> GetPupilAttachmentNames(string selectedFaceName) =>
        [
            .. animation
                .GetSlotPictures(PUPILS_SLOT_NAME)
                .Where(name => name.StartsWith(selectedFaceName, StringComparison.Ordinal)),
        ];

    /// <summary>Welcomes a character that has just joined.</summary>
    public void PlayUnlockEffect(
        IViewManager viewManager,
        ViewDataManager viewDataManager,
        ILayerManager layerManager,
        int characterLayer
    )
    {
        Object.Get<Animator>()?.SetTrigger("Tint");
        var showing = lifetime.Nested();
        var data = viewDataManager.Get<SparklesTwoSidesEffectViewData>();
        var effect = showing.AddView<SparklesTwoSidesEffectView>(viewManager, data, Transform);
        effect.InitForSchemeCharactersUnlock(animation.PoseBounds.Height * animation.Transform.LocalScale.Y, animation.DataScale);
        showing.Layer(layerManager, effect.layerableElements, characterLayer);
        effect.animation.Completed += _ => showing.End();
    }
}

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

[Authored]
public sealed class SparklesTwoSidesEffectViewData : ViewDataTemplate;

/// <summary>Sparkles on both sides of a character that has just joined.</summary>
public sealed class SparklesTwoSidesEffectView : ViewTemplate
{
    /// <summary>Its clip is over once the sparkles are gone.</summary>
    [Authored]
    public Skeleton animation { get; private set; } = null!;

    public void Init() => Transform.LocalPosition = Vector3.Zero;

    /// <summary>Fits the sparkles to a character, whose feet stand where this view was made.</summary>
    public void InitForSchemeCharactersUnlock(float characterHeight, float characterScale)
    {
        Transform.LocalPosition = new Vector3(
            0,
            characterHeight - animation.PoseBounds.Height * animation.Transform.LocalScale.Y,
            0
        );
        Transform.LocalScale = new Vector3(characterScale / animation.DataScale);
    }
}

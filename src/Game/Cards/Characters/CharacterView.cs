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

/*
 * Puts one character on a story frame: finds its figure, then sets side, face, pose and speech on
 * the rendered view. InjectFrameworks must come before Load, which looks the character up, and
 * Cleanup unloads the figure. ApplyActorSetting works on the view it is given and reads the
 * frame's speech bubble to tell speaker from listener. Pose, flip, breathing and talk run on
 * separate animation tracks, so one can change without restarting the others.
 */
using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>A character on a story frame.</summary>
public sealed record VantorActorData(string characterId, ActorRenderSettings renderSettings) : IPlotpointActorData
{
    private const string ListeningPose = "stand";
    private const string SpeakingPose = "show";
    private const string TalkClip = "talk";
    private const string ListenClip = "listen";
    private const string AliveClip = "alive";
    private const int PoseTrack = 0;
    private const int FlippedTrack = 1;
    private const int AliveTrack = 2;
    private const int TalkTrack = 3;
    private const int LettersInClip = 18;

    private ViewDataManager? viewDataManager;
    private AssetReferencePrefab? actorRef;

    /// <summary>
    /// Declared by hand, as ForceSortingOrder must replace it after construction.
    /// </summary>
    public ActorRenderSettings renderSettings { get; private set; } = renderSettings;

    public int slotIndex => renderSettings.slotIndex;

    ObjectTemplate? IPlotpointActorData.asset => actorRef?.asset;

    /// <summary>
    /// Compares only what the frame asks for. The equality a record gets by default would include
    /// the view manager and the loaded figure, so a loaded actor would differ from an unloaded one.
    /// </summary>
    public bool Equals(VantorActorData? other) => characterId == other?.characterId && renderSettings == other.renderSettings;

    public override int GetHashCode() => HashCode.Combine(characterId, renderSettings);

    bool IEquatable<IPlotpointActorData>.Equals(IPlotpointActorData? other) => Equals(other as VantorActorData);

    public void InjectFrameworks(ViewDataManager viewDataManager) => this.viewDataManager = viewDataManager;

    /// <summary>
    /// The order is part of equality, so the actor's hash code changes too.
    /// </summary>
    public void ForceSortingOrder(int sortingOrder) => renderSettings = renderSettings with { sortingOrder = sortingOrder };

    public void Load(Action onComplete)
    {
        var character = viewDataManager!.OfCharacter(characterId);
        // A character without a figure throws before onComplete is called, and actorRef keeps its
        // former value.
        actorRef = character.storyPointFigureRef.IsAssetPathAssigned
            ? character.storyPointFigureRef
            : throw new InvalidOperationException($"{character.assetName} ({characterId}) has no figure for the story.");
        onComplete();
    }

    public void ApplyActorSetting(IPlotpoint plotpoint, Graphic renderer)
    {
        renderer.Order = renderSettings.sortingOrder;
        var figure = renderer.Object.GetAbove<CharacterView>()!;
        Turn(figure);
        ShowFace(figure);
        Act(
            figure.animation,
            line: plotpoint.currFrameData?.speechBubbleData is { active: true } bubble && bubble.slotIndex == slotIndex
                ? bubble.text
                : null
        );
    }

    public void Cleanup() => actorRef?.Unload();

    /// <summary>A figure that a mirror would spoil, such as one with letters on it, has an animation for the other side.</summary>
    private void Turn(CharacterView figure)
    {
        // With flipX, a figure without a flipped animation gets scale -1; one that has it keeps
        // scale 1 and plays it.
        var isMirrored = renderSettings.flipX && !figure.HasFlippedAnimation();
        figure.animation.Transform.LocalScale = new Vector3(isMirrored ? -1 : 1, 1, 1);
        if (renderSettings.flipX && !isMirrored)
            figure.PlayFlippedAnimation();
        else
            figure.animation.ClearTrack(FlippedTrack);
    }

    private void ShowFace(CharacterView figure)
    {
        var (face, eyes) = (renderSettings.facePose, renderSettings.pupilsPose);
        // An unknown face leaves both face and pupils as they were.
        if (!figure.GetFaceAttachmentNames().Contains(face))
            return;

        figure.animation.SetSlotPicture(figure.GetFaceSlotName(), face);
        string[] directions = string.IsNullOrEmpty(eyes)
            ? [CharacterView.PUPIL_DIRECTION_AHEAD, CharacterView.PUPIL_DIRECTION_THREE_QUARTER]
            : [eyes];
        var all = figure.GetPupilAttachmentNames(face);
        // The figure's own order of names decides, not that of the directions. If there are pupils
        // but none fits, the slot stays unchanged.
        var pupils = all.FirstOrDefault(name => Array.Exists(directions, end => name.EndsWith(end, StringComparison.Ordinal)));
        if (pupils is not null || all.Count == 0) // a happy face has its eyes shut, and so no pupils
            figure.animation.SetSlotPicture(figure.GetPupilsSlotName(), pupils);
    }

    /// <summary>Everybody keeps to their pose, breathes and blinks. The speaker's mouth moves longer for a longer line.</summary>
    /// <param name="line">What the character says; null for a listener.</param>
    private void Act(Skeleton skeleton, string? line)
    {
        var pose =
            skeleton.HasClip(renderSettings.pose) ? renderSettings.pose
            : line is not null ? SpeakingPose
            : ListeningPose;
        // The clip is started only if it differs, so applying the settings again doesn't make the
        // pose jump to its beginning.
        if (skeleton.GetTrack(PoseTrack)?.Clip.Name != pose)
            skeleton.Play(PoseTrack, pose, loop: true);
        if (!skeleton.HasClip(AliveClip))
            return; // a thing, which neither breathes nor speaks

        if (skeleton.GetTrack(AliveTrack) is null)
            skeleton.Play(AliveTrack, AliveClip, loop: true).Time = slotIndex; // neighbours don't blink together

        skeleton.Play(TalkTrack, line is null ? ListenClip : TalkClip, loop: false);
        // One clip per 18 letters, rounded up: 40 letters queue two more after the first, 18
        // letters none. A null line makes the comparison false, so a listener gets no more clips.
        for (var said = LettersInClip; said < line?.Length; said += LettersInClip)
            skeleton.Queue(TalkTrack, TalkClip, loop: false);
    }
}

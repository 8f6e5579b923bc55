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
    private const string AliveClip = "alive";
    private const int PoseTrack = 0;
    private const int AliveTrack = 1;
    private const int TalkTrack = 2;

    private AssetReferencePrefab? actorRef;

    public int slotIndex => renderSettings.slotIndex;

    ObjectTemplate? IPlotpointActorData.asset => actorRef?.asset;

    public bool Equals(VantorActorData? other) => characterId == other?.characterId && renderSettings == other.renderSettings;

    public override int GetHashCode() => HashCode.Combine(characterId, renderSettings);

    public void Load(ViewDataManager views) =>
        actorRef = views
            .GetOrCreate<CharacterViewData, VantorCharacterData>(characterId, overrideInEvent: false)
            .storyPointFigureRef;

    public void ApplyActorSetting(IPlotpoint plotpoint, Graphic renderer)
    {
        var figure = renderer.Object.GetAbove<CharacterView>()!;
        renderer.Transform.LocalScale = new Vector3(renderSettings.flipX ? -1 : 1, 1, 1);
        ShowFace(figure);
        Act(
            figure.animation,
            speaks: plotpoint.currFrameData?.speechBubbleData is { active: true } bubble && bubble.slotIndex == slotIndex
        );
    }

    private void ShowFace(CharacterView figure)
    {
        var (face, eyes) = (renderSettings.facePose, renderSettings.pupilsPose);
        if (!figure.GetFaceAttachmentNames().Contains(face))
            return;

        // A happy face has its eyes shut, and so no pupils.
        var pupils = figure
            .GetPupilAttachmentNames(face)
            .FirstOrDefault(name => name.EndsWith(eyes ?? "", StringComparison.Ordinal));
        figure.animation.SetSlotPicture(figure.GetFaceSlotName(), face);
        figure.animation.SetSlotPicture(figure.GetPupilsSlotName(), pupils);
    }

    /// <summary>Everybody keeps to their pose, breathes and blinks. Who speaks nods along, and gestures if their hands are free.</summary>
    private void Act(Skeleton skeleton, bool speaks)
    {
        var pose =
            skeleton.HasClip(renderSettings.pose) ? renderSettings.pose
            : speaks ? SpeakingPose
            : ListeningPose;
        if (skeleton.GetTrack(PoseTrack)?.Clip.Name != pose)
            skeleton.Play(PoseTrack, pose, loop: true);
        if (skeleton.GetTrack(AliveTrack) is null)
            skeleton.Play(AliveTrack, AliveClip, loop: true).Time = slotIndex; // neighbours don't blink together

        if (speaks)
            skeleton.Play(TalkTrack, TalkClip, loop: false);
        else
            skeleton.ClearTrack(TalkTrack);
    }
}

using System.Text.RegularExpressions;

namespace Vantor.ContentTools;

internal static partial class StoryRules
{
    /// <summary>More doesn't fit into a speech bubble.</summary>
    public const int LongestLine = 135;

    private static readonly string[] Faces = ["Neutral", "Happy", "Worried"];
    private static readonly string[] Poses = ["show", "sell", "count", "hammer", "work", "conduct", "walk"];
    private static readonly string[] Eyes = ["Ahead", "Quarter"];

    public static IEnumerable<ContentFault> Faults(ContentWorld world, StoryFile story)
    {
        foreach (var scene in story.Scenes)
        {
            if (ProblemOf(world, scene) is { } problem)
                yield return story.Fault(scene.Line, $"{scene.Id}: {problem}");
            foreach (var (position, line) in scene.Lines.Index())
                if (ProblemOf(scene, line, position) is { } fault)
                    yield return story.Fault(line.Line, $"{scene.Id}: {fault}");
        }

        foreach (var twice in story.Scenes.GroupBy(scene => scene.Id).Where(scenes => scenes.Count() > 1))
            yield return story.Fault(twice.Last().Line, $"{twice.Key} exists twice");
    }

    private static string? ProblemOf(ContentWorld world, StoryScene scene)
    {
        if (!SceneId().IsMatch(scene.Id) || !world.Has<EpisodeData>(scene.EpisodeId))
            return "a scene is numbered like Episode1Seq001, after its season";
        if (scene.Lines.Count == 0)
            return "has no lines";
        if (
            scene.Stage.Keys.FirstOrDefault(name => !world.All<VantorCharacterData>().Any(one => one.assetName == name)) is
            { } nobody
        )
            return $"there is no character {nobody}";
        foreach (var (name, (first, last)) in scene.Times)
            if (first < 1 || last < first || last > scene.Lines.Count)
                return $"{name} can't be there on the pictures {first}-{last} of {scene.Lines.Count}";

        return ProblemOfTrigger(world, world.Get<EpisodeData>(scene.EpisodeId), scene.Trigger.Split(' '));
    }

    private static string? ProblemOfTrigger(ContentWorld world, EpisodeData season, string[] trigger)
    {
        var numbers = trigger.Skip(1).Select(word => int.TryParse(word, out var number) && number >= 0 ? number : -1).ToArray();
        return (trigger[0], numbers) switch
        {
            ("EpisodeStart" or "ManualTrigger", []) => null,
            ("AscensionAvailable" or "AscensionStarted", []) => HasFire(world, season) ? null : "an event has no fire",
            ("GoalClaimed" or "GoalReadyToClaim", [var slot, var goal]) => slot >= 0
            && goal >= 0
            && slot < season.goalDataSequences.Length
            && goal < season.goalDataSequences[slot].goalIds.Length
                ? null
                : "its goal does not exist",
            ("NumGoalsClaimed", [var count]) => count > 0 && count <= season.goalDataSequences.Sum(slot => slot.goalIds.Length)
                ? null
                : "there are not so many goals",
            ("NumMilestoneClaimed", [var count]) => count > 0
            && world.All<VantorEventData>().Any(running => running.milestoneDatas.Length >= count)
                ? null
                : "no event has so many milestones",
            ("SchemeAvailable" or "AutomationAvailable", [_]) => season.businessSeasonDatas.Any(scheme =>
                scheme.businessId == trigger[1]
            )
                ? null
                : "its scheme is not played here",
            _ => $"nothing triggers with \"{string.Join(' ', trigger)}\"",
        };
    }

    private static string? ProblemOf(StoryScene scene, StoryLine line, int position)
    {
        var isThere = scene.StageAt(position).Any(one => one.Key == line.Speaker);
        if (!isThere || !Enum.IsDefined(typeof(VantorCharacter), line.Speaker))
            return $"{line.Speaker} is not on the stage";
        if (scene.Poses.GetValueOrDefault(line.Speaker, "") is { Length: > 0 } pose && !Poses.Contains(pose))
            return $"nobody has the pose {pose}";
        if (!Faces.Contains(line.Face) || !Eyes.Contains(line.Eyes))
            return $"nobody has the face {line.Face} with the eyes {line.Eyes}";

        if (line.IsRaised && !scene.IsTutorial)
            return "only a tutorial raises its bubble";

        return line.Text.Length > LongestLine ? $"has more than {LongestLine} characters" : null;
    }

    private static bool HasFire(ContentWorld world, EpisodeData season) =>
        !world
            .All<VantorContentData>()
            .Any(content =>
                content.isEvent
                && content.playthroughDatas.Any(round => round.playthroughSeasonPairs.Any(pair => pair.seasonDataId == season.id))
            );

    [GeneratedRegex(@"^Episode\d+Seq\d{3}$")]
    private static partial Regex SceneId();
}

using System.Text.Json;

namespace Vantor.ContentTools;

/// <summary>Checks the leaderboards' file and hands it to the server, with the rivals' avatars as pictures that it can deliver.</summary>
public sealed class LeaderboardFiles(ContentBuild build)
{
    private const int PrizeBrackets = 5;

    /// <summary>The game has words for no longer jump.</summary>
    private const int LongestJump = 5;

    /// <summary>Has the name and the picture of each tier.</summary>
    private const string Looks = "Leaderboards/Standings.xml";

    private readonly string source = Path.Combine(build.ContentFolder, LeaderboardContent.FileName);
    private readonly string pictures = Path.Combine(build.AssetFolder, "_Global");

    public void Write(ContentWorld world) => build.Check("leaderboards", () =>
        {
            var content = Read();
            ContentFaultException.ThrowIfAny([.. Faults(content, world)]);
            File.Copy(source, Path.Combine(build.OutputFolder, LeaderboardContent.FileName), overwrite: true);
            DrawAvatars(content.GetAvatars());
        });

    private LeaderboardContent Read()
    {
        try
        {
            return LeaderboardContent.Parse(File.ReadAllText(source));
        }
        catch (JsonException problem)
        {
            throw ContentFaultException.In(source, problem);
        }
    }

    private IEnumerable<ContentFault> Faults(LeaderboardContent content, ContentWorld world)
    {
        if (content.Tiers.Length == 0 || content.Tiers.DistinctBy(tier => tier.Id).Count() < content.Tiers.Length)
            yield return Fault("tiers", "There must be tiers, each with an id of its own");
        foreach (var avatar in content.GetAvatars().Where(avatar => FindPicture(avatar) is null))
            yield return Fault(avatar, $"There is no picture {avatar}");

        var looks = AuthoredElements
            .In(Path.Combine(pictures, Looks))
            .Select(element => (string?)element.Attribute("tierId"))
            .ToHashSet();
        var names = content.RivalNames.Values.SelectMany(some => some).Distinct().Count();
        foreach (var (index, tier) in content.Tiers.Index())
        {
            var problems = PlaceProblems(tier, tiersBelow: index, tiersAbove: content.Tiers.Length - 1 - index)
                .Concat(PrizeProblems(tier, world));
            foreach (var problem in problems)
                yield return Fault(tier.Id, $"{tier.Id}: {problem}");
            if (tier.Size > names)
                yield return Fault(tier.Id, $"{tier.Id}: {names} names are too few for its rivals");
            if (FindPicture($"tier-{tier.Id}") is null)
                yield return Fault(tier.Id, $"There is no picture tier-{tier.Id}");
            if (!looks.Contains(tier.Id))
                yield return Fault(tier.Id, $"{tier.Id} has no name: copy a tiersAssets in {Looks}");
        }
    }

    private static IEnumerable<string> PlaceProblems(TierContent tier, int tiersBelow, int tiersAbove)
    {
        if (tier.Up.Any(zone => Overshoots(zone, tiersAbove)) || tier.Drop.Any(zone => Overshoots(zone, tiersBelow)))
            yield return "a zone is empty, or leads to no tier";
        if (tier.Up.Concat(tier.Drop).Sum(zone => zone.Places) > tier.Size)
            yield return "its zones have more places than the tier";
        if (tier.MiddleRival <= 0 || tier.BestRival < tier.MiddleRival)
            yield return "the best rival must score more than the middle one, and both something";

        static bool Overshoots(TierContent.Zone zone, int tiersLeft) =>
            zone.Places < 1 || zone.Tiers < 1 || zone.Tiers > Math.Min(tiersLeft, LongestJump);
    }

    private static IEnumerable<string> PrizeProblems(TierContent tier, ContentWorld world)
    {
        if (tier.Brackets.Length != PrizeBrackets)
            yield return $"it needs {PrizeBrackets} brackets with prizes";

        int[] borders = [0, .. tier.Brackets.Select(bracket => bracket.LastPlace), tier.Size];
        if (borders.Zip(borders.Skip(1)).Any(pair => pair.First >= pair.Second))
            yield return "each bracket must end behind the one before it, and before the tier does";

        foreach (var (id, amount) in tier.Brackets.SelectMany(bracket => bracket.Prizes))
        {
            if (amount < 1 || !IsKnownEverywhere(id, world))
                yield return $"{amount} of {id} is no prize that every content knows";
        }
    }

    /// <summary>Prizes are shown in the event and paid at home.</summary>
    private static bool IsKnownEverywhere(string currencyId, ContentWorld world) =>
        world.Has<VantorCurrencyData>(currencyId)
            ? world.All<VantorContentData>().All(content => world.Cards(content).Any(card => card.id == currencyId))
            : world.Has<ICurrencyData>(currencyId) && !world.Get<ICurrencyData>(currencyId).isContentSpecific;

    private void DrawAvatars(IEnumerable<string> avatars)
    {
        var folder = Directory.CreateDirectory(Path.Combine(build.OutputFolder, LeaderboardContent.AvatarFolder)).FullName;
        foreach (var avatar in avatars)
        {
            var (drawing, file) = (FindPicture(avatar)!, Path.Combine(folder, $"{avatar}.png"));
            if (File.GetLastWriteTimeUtc(file) < File.GetLastWriteTimeUtc(drawing))
                File.WriteAllBytes(file, Draw(drawing).ToPng());
        }
    }

    private static DrawnPiece Draw(string drawing)
    {
        try
        {
            return Drawing.Read(drawing).Draw();
        }
        catch (InvalidDataException problem)
        {
            throw ContentFaultException.In(drawing, problem);
        }
    }

    private string? FindPicture(string name) =>
        Directory.EnumerateFiles(pictures, $"{name}.svg", SearchOption.AllDirectories).FirstOrDefault();

    private ContentFault Fault(string word, string text) => ContentFault.At(source, word, text);
}

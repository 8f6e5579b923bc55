using System.Reflection;

namespace Vantor.Play;

/// <summary>
/// The named saves at which plays start. The sensible player records them without screens, each from the one before.
/// In all but <see cref="New"/> the terms are accepted, the story so far counts as seen, and the game was closed a moment ago.
/// </summary>
/// <remarks>
/// A feature adds its save in a file of its own in this folder, as a property of this class. The earlier save is given as a
/// function, because C# initialises the files of a class in no fixed order.
/// </remarks>
public static partial class Saves
{
    private const int LargestSeason = 8;

    /// <summary>The very first start: no files, and a server without players.</summary>
    public static Save New { get; } = new(nameof(New));

    /// <summary>Three minutes into the first season: the first schemes run by themselves.</summary>
    public static Save AfterTutorial { get; } =
        new(nameof(AfterTutorial), () => New, game => game.PlayFor(TimeSpan.FromMinutes(3)));

    /// <summary>The first season has enough goals claimed, and its dumpster can be lit.</summary>
    public static Save BeforeFire { get; } = new(nameof(BeforeFire), () => AfterTutorial, game => game.PlayUntilFire());

    /// <summary>Three minutes into the third season, on the second day.</summary>
    public static Save Season3 { get; } = new(nameof(Season3), () => BeforeFire, PlayIntoThirdSeason);

    /// <summary>The third season's dumpster can be lit, and no lesson leads there.</summary>
    public static Save BeforeThirdFire { get; } = new(nameof(BeforeThirdFire), () => Season3, game => game.PlayUntilFire());

    /// <summary>The largest season has just begun and nothing is bought yet. A gift in the inbox has brought every card.</summary>
    public static Save Season8 { get; } = new(nameof(Season8), () => Season3, HurryToLargestSeason);

    /// <summary>A minute into the largest season, with at least 500 spare copies of every card and plenty of beer and eggs.</summary>
    public static Save Rich { get; } = new(nameof(Rich), () => Season8, GetRich);

    /// <summary>Three hours later, when all eight schemes run.</summary>
    public static Save EightSchemes { get; } = new(nameof(EightSchemes), () => Rich, game => game.PlayFor(TimeSpan.FromHours(3)));

    /// <summary>The first season's dumpster can be lit, after as many goals and with the bonuses that the first version had.</summary>
    public static Save FirstVersion { get; } = new(nameof(FirstVersion), new Recording(Repository.FirstVersion));

    public static IReadOnlyDictionary<string, Save> All =>
        typeof(Saves)
            .GetProperties(BindingFlags.Public | BindingFlags.Static)
            .Where(property => property.PropertyType == typeof(Save))
            .ToDictionary(property => property.Name, property => (Save)property.GetValue(null)!);

    /// <summary>The last step of every recording.</summary>
    internal static void Finish(LongGame game)
    {
        MarkStoryAsSeen(game);
        MarkNewsAsSeen();
    }

    private static void PlayUpToSeason(LongGame game, int season)
    {
        while (game.SeasonNumber < season)
        {
            game.PlayUntilFire();
            MarkStoryAsSeen(game);
            game.Burn();
        }
    }

    private static void PlayIntoThirdSeason(LongGame game)
    {
        PlayUpToSeason(game, 3);
        game.PlayFor(TimeSpan.FromMinutes(3));
    }

    private static void HurryToLargestSeason(LongGame game)
    {
        game.HoardsCards = true;
        ReceiveGift(game);
        PlayUpToSeason(game, LargestSeason);
    }

    private static void GetRich(LongGame game)
    {
        game.HoardsCards = true;
        game.PlayFor(TimeSpan.FromMinutes(1));
        ReceiveGift(game);
    }

    private static void ReceiveGift(LongGame game)
    {
        var cards = game.Session.Services.currencyManager.GetAllVantorCurrencies();
        var gift = cards.ToDictionary(card => card.upgradeableId, _ => 500.0);
        gift[CurrencyIds.Eggs] = 50_000;
        gift[CurrencyIds.Beer] = 500_000;
        game.Server.WithPlayer(player => player.Inbox.Send(MessageQueueType.credit, "A gift", gift));
        game.LeaveFor(TimeSpan.Zero);
    }
}

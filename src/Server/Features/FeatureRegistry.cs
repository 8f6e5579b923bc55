using Microsoft.AspNetCore.Routing;

namespace Vantor.Server;

/// <summary>The server as its features see it: what they can use, and where they register what they bring.</summary>
internal sealed class FeatureRegistry
{
    private static readonly Type[] Features =
    [
        .. typeof(IServerFeature)
            .Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IServerFeature)))
            .OrderBy(type => type.Name, StringComparer.Ordinal),
    ];

    private readonly Random random;

    public FeatureRegistry(ServerSettings settings, Random random, Database database)
    {
        Settings = settings;
        this.random = random;
        Database = database;
        Content = new ContentLibrary(settings.Content);
        Accounts = new Accounts(database);
        Players = new PlayerList(database);
        Events = new EventDesk(new EventSchedule(this));
        Leaderboards = Leaderboards.Load(settings.Content, Content, database);
        SkippedTime = new SkippedTime(this);
        Rules = new ActionRules(settings.Debug);
        foreach (var feature in Features)
            ((IServerFeature)Activator.CreateInstance(feature)!).Register(this);
    }

    /// <summary>Before a player begins a content or goes on with it. A subscriber may refuse it, or make it start over.</summary>
    public event Action<Player, string, DateTime>? BeforeContentBegins;

    /// <summary>The model for a batch has been made, and its season is about to load: the place to add modifiers and subscribers.</summary>
    public event Action<SeasonReplay>? ModelMade;

    /// <summary>A batch's actions have been repeated in this model. What subscribers change is stored with them.</summary>
    public event Action<SeasonReplay>? BatchRepeated;

    /// <summary>A player starts anew. Their records are emptied in any case; rows in a feature's table are up to the feature.</summary>
    public event Action<Player>? PlayerReset;

    /// <summary>For what is no signed call: pages, pictures, other services. Only a server with an address has routes.</summary>
    public event Action<IEndpointRouteBuilder>? MappingRoutes;

    public ServerSettings Settings { get; }

    public Database Database { get; }

    public ContentLibrary Content { get; }

    public Accounts Accounts { get; }

    public PlayerList Players { get; }

    public EventDesk Events { get; }

    /// <summary>Null where the content has none.</summary>
    public Leaderboards? Leaderboards { get; }

    public SkippedTime SkippedTime { get; }

    public CallTable Calls { get; } = new();

    public ActionRules Rules { get; }

    public KeptFields KeptFields { get; } = new();

    /// <summary>Draws with the server's dice, which all calls share: one at a time.</summary>
    public T Roll<T>(Func<Random, T> roll)
    {
        lock (random)
            return roll(random);
    }

    /// <summary>Makes tables and indexes. Rows whose column "uid" names a player are deleted together with that player.</summary>
    /// <param name="statements">run at every start, so they say IF NOT EXISTS</param>
    public void AddTables(string statements) =>
        Database.Write(connection =>
        {
            connection.Execute(statements);
            Checksums.Follow(connection);
        });

    public void RaiseBeforeContentBegins(Player player, string contentId, DateTime now) =>
        BeforeContentBegins?.Invoke(player, contentId, now);

    public void RaiseModelMade(SeasonReplay game) => ModelMade?.Invoke(game);

    public void RaiseBatchRepeated(SeasonReplay game) => BatchRepeated?.Invoke(game);

    public void RaisePlayerReset(Player player) => PlayerReset?.Invoke(player);

    public void RaiseMappingRoutes(IEndpointRouteBuilder routes) => MappingRoutes?.Invoke(routes);
}

/// <summary>
/// What one feature of the game needs of the server. Every class that implements this is found and made when a server
/// starts, so it needs a constructor without parameters and is listed nowhere.
/// </summary>
internal interface IServerFeature
{
    void Register(FeatureRegistry server);
}

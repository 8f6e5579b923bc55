namespace Vantor.Server;

/// <summary>
/// A player's season as the server knows it, made of the game's own objects, so that whatever is done in it costs and pays
/// what it does in the game. It lives for one batch; <see cref="Store"/> writes it back to the player.
/// </summary>
internal sealed class SeasonReplay : IDisposable
{
    private readonly KeptFields keptFields;
    private readonly VantorGameSave save;
    private readonly Rounding rounding;
    private readonly ReplayActionManager actions = new();
    private readonly HashSet<ICurrency> overdrawn = [];
    private bool isContentLoaded;

    public SeasonReplay(FeatureRegistry server, Player player, ActionClock clock, Rounding rounding)
    {
        this.rounding = rounding;
        keptFields = server.KeptFields;
        Player = player;
        Clock = clock;
        ContentId = player.ContentId!;
        save = player.State.ToSave(ContentId, keptFields);
        save.SetString("contentId", ContentId);
        save.SetInt("seedToken", player.SeedToken);

        var contentData = server.Content.GetPlayedRecords(ContentId).GetData<VantorContentData>(ContentId);
        var seasonId = FindSeasonId(contentData, save);
        Records = server.Content.GetPlayedRecords(ContentId, seasonId ?? "");
        UserData = new VantorUserData(null!, save, Economy, Records);
        try
        {
            Content = MakeContent(contentData);
            server.RaiseModelMade(this);
            if (seasonId is null || HasStarted(seasonId))
                LoadSeason();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public Player Player { get; }

    public string ContentId { get; }

    public IDataManager Records { get; }

    public VantorUserData UserData { get; }

    public VantorEconomy Economy { get; } = new();

    public VantorCurrencyManager Currencies { get; } = new();

    public VantorRewardManager Rewards { get; } = new();

    public VantorDifficultyManager Difficulty { get; } = new();

    /// <summary>Shows the time of the action that is being repeated.</summary>
    public ActionClock Clock { get; }

    /// <summary>Its current season is null until the season has begun, and after the last one.</summary>
    public VantorContent Content { get; }

    /// <summary>The content with its exchange rates. A season that hasn't begun yet begins now.</summary>
    public VantorContent LoadedContent
    {
        get
        {
            if (!isContentLoaded)
                BeginSeason();
            return Content;
        }
    }

    /// <summary>The running season. One that hasn't begun yet begins now.</summary>
    /// <exception cref="RefusedException">The last season is over.</exception>
    public Episode Season => LoadedContent.currentEpisode ?? throw RefusedException.InvalidActions("The last season is over");

    /// <summary>What a crate's result pays now at most. One that follows the income is rounded to a whole amount.</summary>
    public double MostOf(RewardResult result)
    {
        var income = AutomatedIncome.PerSecond(Content.currentSeason?.businesses ?? []);
        return Math.Max(result.amount, 1 + income * result.secondsOfPayout);
    }

    public void StartGoal(int slot) => actions.StartGoal(slot);

    /// <summary>Works something out as it would be if the player had found these cards.</summary>
    public T WithCardsFound<T>(IEnumerable<string> currencyIds, Func<T> workOut)
    {
        var found = currencyIds
            .Where(Currencies.IsVantorCurrency)
            .Select(Currencies.GetVantorCurrency)
            .Where(card => !card.isUnlocked)
            .ToArray();
        foreach (var card in found)
        {
            UserData.ForceSave(KeyOf(card));
            card.upgradeableCurrencySavedData.Unlock();
        }

        var result = workOut();
        foreach (var card in found)
            card.upgradeableCurrencySavedData.Load(KeyOf(card), save);
        return result;
    }

    /// <exception cref="RefusedException">More was spent than the player had.</exception>
    public void RequireNoDebt()
    {
        foreach (var currency in overdrawn.Where(currency => currency.Get() < 0))
        {
            if (!rounding.Explains(AmountKeyOf(currency), currency.Get()))
                throw RefusedException.InvalidActions($"The player lacks {-currency.Get()} of {currency.currencyData.id}");

            currency.currencySavedData.SetAmount(0);
        }

        overdrawn.Clear();
    }

    public void Store()
    {
        UserData.ForceSave();
        Player.State.Keep(save, ContentId, keptFields);
    }

    /// <summary>The records are shared, so they must not keep subscribers of this model.</summary>
    public void Dispose()
    {
        Content?.UnloadContent();
        Rewards.Cleanup();
        Currencies.Cleanup();
        Economy.Cleanup();
    }

    public static string? FindSeasonId(VantorContentData contentData, VantorGameSave save)
    {
        var saved = (VantorContentSavedData)contentData.CreateSavedData();
        saved.Load(contentData.id, save);
        return contentData.GetSeasonDataId(saved.currentSeasonIndex, saved);
    }

    private bool HasStarted(string seasonId) =>
        ((SeasonSavedData)UserData.GetSavedData<ISeasonData>(seasonId, Records)).hasStarted;

    private VantorContent MakeContent(VantorContentData contentData)
    {
        Rewards.Load(Records, Currencies, Economy, actions, Clock, UserData, null!, null);
        Economy.Load(Records, UserData, Currencies, null);
        Currencies.Load(Records, UserData, actions, Clock, Economy, null);
        Currencies.onCurrencyChanged += NoteChange;
        Rewards.RefreshData();

        var saved = (VantorContentSavedData)UserData.GetSavedData<IContentData>(ContentId, Records);
        saved.Init(Clock);
        return (VantorContent)
            contentData.CreateContent(
                UserData,
                new FixedContentManager(),
                Rewards,
                Currencies,
                Economy,
                Records,
                actions,
                Clock,
                Difficulty,
                saved
            );
    }

    private void LoadSeason()
    {
        isContentLoaded = true;
        Content.LoadContent();
    }

    /// <summary>The season's money is set, not added to: the rounding of the last season's fortune is gone with it.</summary>
    private void BeginSeason()
    {
        LoadSeason();
        rounding.Forget(AmountKeyOf(Currencies.GetCurrency(Season.seasonData.startCurrencyId)));
    }

    private void NoteChange(ICurrency currency, double oldValue, double newValue, double difference)
    {
        rounding.Note(AmountKeyOf(currency), Math.Max(oldValue, newValue));
        if (newValue < 0)
            overdrawn.Add(currency);
    }

    private string KeyOf(ICurrency currency) => UserData.GetSavedDataKey<ICurrencyData>(currency.currencyData.id, Records);

    private string AmountKeyOf(ICurrency currency) => SavedDataUtilities.GetKey(KeyOf(currency), CurrencySavedData.AMOUNT);
}

/// <summary>
/// Drops the actions that the model queues by itself: the player's game queued them too, so they are in the batch. A new goal
/// is held back until the batch says that it started, because the game may show a crate first.
/// </summary>
internal sealed class ReplayActionManager : ActionManager
{
    private readonly Dictionary<int, CreateGoalAction> waitingGoals = [];

    public override void QueueAction(IAction action)
    {
        if (action is BeginSeasonAction)
            action.Do();
        else if (action is CreateGoalAction goal)
            waitingGoals[goal.slotIndex] = goal;
    }

    /// <summary>Does nothing when the slot's goal is running already.</summary>
    public void StartGoal(int slot)
    {
        if (waitingGoals.Remove(slot, out var goal))
            goal.Do();
    }
}

/// <summary>Loads and unloads nothing: all players share the server's records, and the next season gets a model of its own.</summary>
internal sealed class FixedContentManager : IContentManager
{
    public void Load(Action<IContentManager>? callback) { }

    public void LoadGlobalData(Action<string>? onError, Action? onLoaded) { }

    public void UnloadGlobalData() { }

    public void SaveGlobalData(string outputPath) { }

    public void LoadContentData(string contentId, Action<string>? onError, Action? onLoaded) { }

    public void UnloadContentData(string contentId) { }

    public void SaveContentData(string contentId, string outputPath) { }

    public void LoadEpisodeData(string episodeId, Action<string>? onError, Action? onLoaded) { }

    public void UnloadEpisodeData(string episodeId) { }

    public void SaveEpisodeData(string episodeId, string outputPath) { }
}

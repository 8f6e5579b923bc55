namespace Vantor.Server;

/// <summary>
/// A player's season as the server knows it, made of the game's own objects, so that whatever is done in it costs and pays
/// what it does in the game.
/// </summary>
internal sealed class SeasonReplay : IDisposable
{
    private readonly VantorGameSave save;

    /// <param name="content">has the records</param>
    /// <param name="contentId">the content that is played</param>
    /// <param name="save">what the player has; changes stay in the objects until <see cref="Save"/></param>
    public SeasonReplay(ContentLibrary content, string contentId, VantorGameSave save)
    {
        this.save = save;
        save.SetString("contentId", contentId);
        var contentData = content.GetRecords(contentId).GetData<VantorContentData>(contentId);
        var contentSavedData = (VantorContentSavedData)contentData.CreateSavedData();
        contentSavedData.Load(contentId, save);
        Records = content.GetRecords(
            contentId,
            contentData.GetSeasonDataId(contentSavedData.currentSeasonIndex, contentSavedData) ?? ""
        );

        Player = new VantorUserData(null!, save, Economy, Records);
        Rewards.Load(Records, Currencies, Economy, Actions, Clock, Player, null!, null);
        try
        {
            Economy.Load(Records, Player, Currencies, null);
            Currencies.Load(Records, Player, Actions, Clock, Economy, null);
            Rewards.RefreshData();
            Content = (VantorContent)
                contentData.CreateContent(
                    Player,
                    new FlatBufferContentManager(),
                    Rewards,
                    Currencies,
                    Economy,
                    Records,
                    Actions,
                    Clock,
                    Difficulty,
                    (ContentSavedData)Player.GetSavedData<IContentData>(contentId, Records)
                );
            Season = LoadSeason();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public IDataManager Records { get; }

    public VantorUserData Player { get; }

    public VantorEconomy Economy { get; } = new();

    public VantorCurrencyManager Currencies { get; } = new();

    public VantorRewardManager Rewards { get; } = new();

    public VantorDifficultyManager Difficulty { get; } = new();

    public ActionClock Clock { get; } = new();

    public VantorContent Content { get; }

    /// <summary>None after the last one.</summary>
    public Episode? Season { get; }

    private ReplayActionManager Actions { get; } = new();

    public void Save() => Player.ForceSave();

    /// <summary>The records are shared: they must not keep what has read them.</summary>
    public void Dispose()
    {
        Season?.UnloadSeason();
        Rewards.Cleanup();
        Currencies.Cleanup();
        Economy.Cleanup();
    }

    private Episode? LoadSeason()
    {
        var saved = Content.contentSavedData;
        if (Content.contentData.GetSeasonData(saved, Records) is not { } seasonData)
            return null;

        Difficulty.UpdateGlobalModifier(saved.playthroughAmounts[saved.currentSeasonIndex]);
        var season = (Episode)seasonData.CreateSeason(Player, Rewards, Currencies, Economy, Records, Actions, Difficulty);
        if (!season.seasonSavedData.hasStarted)
            new BeginSeasonAction(Content, season, Currencies, Difficulty, Clock).Do();
        season.LoadSeason(Content, Clock);
        return season;
    }
}

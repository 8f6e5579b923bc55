namespace Vantor;

/// <summary>The start-up steps of timed events.</summary>
public sealed partial class Loader
{
    public const string EVENT_BUNDLE_SUFFIX = "event";

    private VantorContentData PlayedContent => Services.dataManager.GetData<VantorContentData>(Services.userData.contentId);

    /// <summary>Runs before the first call to the server, when there are no <see cref="Screens"/> yet.</summary>
    private void ConnectEvents(Action next)
    {
        var events = Resolve<EventManager>();
        events.Load(Backend, HardReset);
        lifetime.OnEnd(events.Cleanup);
        lifetime.Follow(events, nameof(events.onSwitchGameMode), HandleSwitchGameMode);
        next();
    }

    /// <summary>
    /// If the game switches back while it still loads, the player hasn't been paid for the time away yet, so that time is
    /// kept.
    /// </summary>
    private void HandleSwitchGameMode(EventManager.ContentType from, EventManager.ContentType to)
    {
        if (IsInGame)
            Logic.OnSwitchGameMode(isLeavingEvent: from == EventManager.ContentType.Event);
    }

    private void LoadEventBundle(Action next)
    {
        var content = PlayedContent;
        Library.IsEvent = content.isEvent;
        sides?.Show(isAtFair: content.isEvent); // the title could only guess
        DynamicViewDataUtilities.SetEventContentId(content.isEvent ? content.id : null);
        if (!content.isEvent)
        {
            next();
            return;
        }

        SetLoadingBar(null, "Loading Event...");
        var bundle = $"{content.id}/{EVENT_BUNDLE_SUFFIX}".ToLowerInvariant();
        var fail = FailAssets("load bundles", BackendResponseError.ClientError);
        fail += _ => VantorLoadUtility.SetContentOverride(VantorLoadUtility.MAIN_GAME_CONTENT_ID); // the alley needs no such bundle
        var downloads = Assets.CreateDownloadHandler([bundle]);
        downloads.GetBytesToDownload(Download, fail);

        void Download(long size) =>
            downloads.DoDownloads(
                () => Assets.LoadBundle(bundle, () => ApplyEventBundle(content.id, bundle, next), fail),
                fail,
                bytes =>
                    SetLoadingBar(
                        PROGRESS_EVENTLOAD_BUNDLES_DL_START,
                        PROGRESS_EVENTLOAD_BUNDLES_DL_END,
                        (float)bytes / Math.Max(size, 1)
                    ),
                null,
                null
            );
    }

    private void ApplyEventBundle(string contentId, string bundle, Action next)
    {
        new EntitiesDatabaseViewDataOverride(Library.Bundles.Where(open => open.Name == bundle)).Override(
            Resolve<ViewDataManager>()
        );
        if (Library.Find<VantorAudioDataBase>($"{contentId}_AudioDatabaseOverride") is { } sounds)
        {
            sounds.Init();
            Audio.vantorAudioDataBase!.Override(sounds);
        }

        SetLoadingBar(PROGRESS_EVENTLOAD_BUNDLES_LOADED);
        next();
    }

    /// <summary>An event needs its dates and prizes before it is shown. The alley asks for them later.</summary>
    private void LoadEvents(Action next)
    {
        lifetime.OnEnd(Screens.eventManager.CancelPendingDialog); // its spinner must go before the views do
        if (PlayedContent.isEvent)
        {
            Screens.eventManager.Init(
                Screens,
                () => SetLoadingBar(PROGRESS_EVENTLOAD_DATA_RETRIEVED),
                part => SetLoadingBar(PROGRESS_EVENTLOAD_PRESHOW_DL_START, PROGRESS_EVENTLOAD_PRESHOW_DL_END, part),
                next,
                loadDataNow: true
            );
            return;
        }

        Screens.eventManager.Init(Screens, null, null, null, loadDataNow: false);
        next();
    }

    private void EnterEvents() => Screens.eventManager.HandleGameEntered();
}

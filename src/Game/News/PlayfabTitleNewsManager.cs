using System.Globalization;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Fetches the news and shows them: at a start only an item that is new, from the settings always.</summary>
/// <param name="lifetime">A fetch that outlasts it shows nothing.</param>
public sealed class PlayfabTitleNewsManager(ScreenServices services, Lifetime lifetime, bool fromSettings)
{
    public const int UsualAmount = 5;

    /// <summary>A longer text would shrink its window; on the whole screen it scrolls.</summary>
    private const int MostLettersInPopUp = 600;

    private HostedNewsItem? latestNewsItem;
    private TitleNewsDialog? titleNewsDialog;
    private bool loadingOrShowingNews;

    /// <summary>The same in every language, and without the ";" that separates the ids of seen news.</summary>
    public static string GetInternalTitleNewsId(HostedNewsItem? item) =>
        item is null
            ? ""
            : item.Title.Replace(";", "%3B", StringComparison.Ordinal) + item.Time.ToString(CultureInfo.InvariantCulture);

    /// <summary>Calls back as soon as it is known whether there are news, while their dialog may still be open.</summary>
    public void FetchAndProcessTitleNews(int newsAmount, Action? onSuccess, Action? onError)
    {
        if (loadingOrShowingNews)
            return;

        if (ServiceLocator.Get<PlayFabService>() is not { isInitialized: true } hosted)
        {
            Log.Info("[TitleNewsManager] Playfab Service Not Located");
            Fail();
            return;
        }

        loadingOrShowingNews = true;
        var fetching = lifetime.Nested();
        if (fromSettings)
            fetching.ShowSpinner(services);
        fetching.Follow(hosted, nameof(hosted.onTitleNewsResults), HandleNews);
        fetching.Follow(hosted, nameof(hosted.onTitleNewsError), HandleError);
        hosted.LoadTitleNews(newsAmount);

        void HandleNews(IReadOnlyList<HostedNewsItem> news)
        {
            fetching.End();
            Log.Info("[TitleNews] News Successfully Fetched");
            Process(news, hosted.GetTitleNewsImagesLocation());
            onSuccess?.Invoke();
        }

        void HandleError()
        {
            fetching.End();
            loadingOrShowingNews = false;
            Fail();
        }

        void Fail()
        {
            if (fromSettings)
                services.ShowServerError();
            onError?.Invoke();
        }
    }

    public void CloseTitleNewsDialog()
    {
        if (titleNewsDialog is { } dialog)
        {
            Report(UIEventTypes.TITLE_NEWS_CLOSED);
            services.CloseDialog(dialog);
        }

        (titleNewsDialog, loadingOrShowingNews) = (null, false);
    }

    /// <summary>Empty as soon as one body can't be read.</summary>
    private static List<TitleNewsDialogBodyJsonData> Parse(IReadOnlyList<HostedNewsItem> news, string imagesLocation)
    {
        var bodies = new List<TitleNewsDialogBodyJsonData>();
        foreach (var item in news)
        {
            if (TitleNewsDialogBodyJsonData.Parse(item.Body, imagesLocation) is not { } body)
            {
                Log.Warning($"[TitleNewsManager] Error trying to parse Playfab Json: \n{item.Body}");
                return [];
            }

            bodies.Add(body);
        }

        return bodies;
    }

    private static bool TryMarkAsSeen(HostedNewsItem item, TitleNewsDialogBodyJsonData body)
    {
        var id = GetInternalTitleNewsId(item);
        if (body.hideFromLaunch)
        {
            Log.Info($"[TitleNews] News Set to HideFromLaunch: {id}");
            return false;
        }

        var viewed = VantorPlayerPrefs.GetTitleNewsViewedIds();
        if (viewed.Split(';').Contains(id))
        {
            Log.Info($"[TitleNews] Latest News Already Seen: {id} -> {viewed}");
            return false;
        }

        Log.Info($"[TitleNews] Registering Last TitleNews ID Viewed: {id}");
        VantorPlayerPrefs.SetTitleNewsViewedIds(id);
        return true;
    }

    private void Process(IReadOnlyList<HostedNewsItem> news, string imagesLocation)
    {
        var bodies = Parse(news, imagesLocation);
        if (bodies.Count > 0 && (fromSettings || TryMarkAsSeen(news[0], bodies[0])))
        {
            latestNewsItem = news[0];
            Report(UIEventTypes.TITLE_NEWS_OPENED);
            Show(
                news,
                bodies,
                isFullScreen: fromSettings
                    || bodies[0].message.Length > MostLettersInPopUp
                    || (bodies.Count > 1 && !bodies[0].showInPopUp)
            );
        }
        else if (fromSettings)
            Show([], [TitleNewsDialogBodyJsonData.GenerateNoNewsTitleNewsData()], isFullScreen: false);
        else
            loadingOrShowingNews = false;
    }

    private void Show(IReadOnlyList<HostedNewsItem> news, List<TitleNewsDialogBodyJsonData> bodies, bool isFullScreen) =>
        services.ShowDialog<TitleNewsDialog>(
            dialog =>
            {
                dialog.Init(services, news, bodies, isFullScreen);
                dialog.onClosePress += CloseTitleNewsDialog;
                titleNewsDialog = dialog;
            },
            DialogAddParameters.FreeFloating
        );

    private void Report(string eventType) =>
        UIEvent.Send(eventType, $"_{GetInternalTitleNewsId(latestNewsItem)}", fromSettings ? "settings" : "popup");
}

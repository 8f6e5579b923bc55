using System.Text.RegularExpressions;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>
/// Fetches the friends' scores from the hosted backend. A player who hasn't joined the social network is led through its
/// sign-in first.
/// </summary>
/// <param name="friendsLeaderboardEntries">Rows that were loaded before. With them, no service is asked.</param>
public sealed partial class FriendsLeaderboardProvider(IReadOnlyList<HostedLeaderboardEntry>? friendsLeaderboardEntries)
    : ILeaderboardProvider
{
    private readonly Lifetime lifetime = new();
    private ScreenServices services = null!;
    private Action<List<LeaderboardEntryBase>>? onReady;
    private Action? onError;
    private FacebookLoginDialog? loginDialog;

    /// <summary>The owner answers with <see cref="InitFacebookLoginDialog"/>.</summary>
    public event Action? OnFacebookLoginNeeded;

    private static FacebookService? Social => ServiceLocator.Get<FacebookService>();

    private static PlayFabService? Hosted => ServiceLocator.Get<PlayFabService>();

    private string StatisticsName => services.userData.leaderboardStatisticName ?? "";

    public static string ProcessPlayFabStatValue(int value) => NumberFormatter.FormatDouble(StatisticValue.Decode(value));

    public void Init(ScreenServices services)
    {
        this.services = services;
        if (Hosted is null)
            Log.Warning("Cannot locate player PlayFabId");
    }

    /// <summary>Dialogs that are open stay open.</summary>
    public void Cleanup()
    {
        (onReady, onError) = (null, null);
        lifetime.End();
    }

    /// <param name="position">Not used: the friends fit on one page.</param>
    public void FetchLeaderboardList(
        Action<List<LeaderboardEntryBase>> onLeaderboardDataReady,
        Action onLeaderboardDataError,
        int position
    )
    {
        (onReady, onError) = (onLeaderboardDataReady, onLeaderboardDataError);
        if (friendsLeaderboardEntries is not null)
            BuildList(friendsLeaderboardEntries);
        else if (Social is { } social)
            RequireSignIn(social);
        else
        {
            Log.Warning("FB Login Dialog: Facebook Service is null");
            ShowError(services.shared.localizedFacebookService);
        }
    }

    public void InitFacebookLoginDialog()
    {
        var lacksPermission = Social is { IsActiveAndAuthenticated: true } social && !social.IsFriendsPermissionsActive();
        services.ShowDialog<FacebookLoginDialog>(
            dialog =>
            {
                loginDialog = dialog;
                dialog.Init(services, services.GetRunningEventId(), isInitialLogIn: !lacksPermission);
                lifetime.Follow(dialog, nameof(dialog.onClosePress), GiveUp);
                lifetime.Follow(dialog, nameof(dialog.onFacebookSigninSuccess), HandleSignedIn);
                lifetime.Follow(dialog, nameof(dialog.onFacebookSigninError), HandleSignInFailed);
                lifetime.Follow(dialog, nameof(dialog.onFacebookSignInWithoutFriendsPermissions), HandlePermissionRefused);
                lifetime.OnEnd(() => LetCloseItself(dialog));
            },
            DialogAddParameters.FreeFloating
        );
    }

    /// <summary>A service's message may quote the request, with its token or the player's id.</summary>
    private static string WithoutSecrets(string message) => TokensAndIds().Replace(message, "…");

    [GeneratedRegex(@"\S*\d\S*|\S{24,}")]
    private static partial Regex TokensAndIds();

    /// <summary>The leaderboard may be gone when the player answers. Then nobody else would close the dialog.</summary>
    private void LetCloseItself(FacebookLoginDialog dialog)
    {
        dialog.onClosePress += () => CloseLoginDialog();
        dialog.onFacebookSigninSuccess += () => CloseLoginDialog();
    }

    private void RequireSignIn(FacebookService social)
    {
        if (!social.IsActive)
            social.Initialize();
        if (social.IsActiveAndAuthenticated && social.IsFriendsPermissionsActive())
            HandleSignedIn();
        else
            OnFacebookLoginNeeded?.Invoke();
    }

    private void HandleSignedIn()
    {
        if (Hosted is not { isSignedIn: false } || ServiceLocator.Get<AccountService>() is not { } accounts)
        {
            LoadIfSignedIn();
            return;
        }

        var linking = lifetime.Nested();
        linking.ShowSpinner(services);
        linking.Follow(accounts, nameof(accounts.onPlayFabFacebookLinkSuccess), HandleAnswer);
        linking.Follow(accounts, nameof(accounts.onPlayFabFacebookLinkError), HandleAnswer);
        accounts.LinkFacebookAndPlayFab(services.userData);

        void HandleAnswer()
        {
            linking.End();
            LoadIfSignedIn();
        }
    }

    /// <summary>Even where linking the accounts has failed, both sign-ins are enough to read the board.</summary>
    private void LoadIfSignedIn()
    {
        if (Social is not { IsActiveAndAuthenticated: true } || Hosted is not { isSignedIn: true } hosted)
        {
            ShowError(services.shared.localizedLeaderboardService);
            return;
        }

        CloseLoginDialog();
        hosted.FetchFriends(lifetime, StatisticsName, version: null, BuildList, HandleLoadFailed);
    }

    private void BuildList(IReadOnlyList<HostedLeaderboardEntry> rows) =>
        onReady?.Invoke([
            .. rows.Select(row => new LeaderboardEntryBase(
                row.PlayerId == Hosted?.playfabId,
                row.Position,
                row.DisplayName ?? "",
                ProcessPlayFabStatValue(row.Value),
                row.AvatarUrl ?? "",
                StatisticsName
            )),
        ]);

    private void HandleLoadFailed(HostedBackendError error)
    {
        var reason = WithoutSecrets(error.Message);
        var report = $"{error.Code}: {reason}";
        Log.Info($"Event Manager: LoadLeaderboardPlayFabError: {report}");
        Trackwell.Instance.SendEvent(new ErrorEvent(report, error.Code, reason, "", "playFabLeaderboardError", ""));
        ShowError(services.shared.localizedLeaderboardService);
    }

    private void HandleSignInFailed()
    {
        services.SendLeaderboardEvent(UIEventTypes.FACEBOOK_CONNECT_ERROR);
        Social?.Deactivate();
        ShowError(services.shared.localizedFacebookService);
    }

    private void HandlePermissionRefused() => CloseLoginDialog(onGone: () => OnFacebookLoginNeeded?.Invoke());

    private void ShowError(string serviceName)
    {
        loginDialog?.RemoveSpinnerBlocker();
        services.ShowServiceError(serviceName, GiveUp);
    }

    private void GiveUp()
    {
        CloseLoginDialog();
        onError?.Invoke();
    }

    private void CloseLoginDialog(Action? onGone = null)
    {
        if (loginDialog is not { } dialog)
            return;

        loginDialog = null;
        dialog.RemoveSpinnerBlocker();
        services.CloseDialog(dialog, onGone);
    }
}

/*
 * Covers signing in to the platform, the social network and the hosted backend, and linking these
 * accounts to the player's save. The network, the platform and the backend come from the stage and
 * answer while it is stepped, whereas calls to the TestServer stay open until a test answers or
 * fails them. Start must run before a service is looked up in ServiceLocator, and it also writes
 * the outcome of linking to heard. Tests then compare heard, the fields last sent to the server
 * and the number of open calls.
 */
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly LocalSocialNetwork network;
    private readonly TestHostedBackend hosted;
    private LocalGameService platform;
    private readonly TestServer server = new();
    private readonly List<string> heard = [];

    public AccountTests()
    {
        network = stage.Get<LocalSocialNetwork>();
        hosted = stage.Get<TestHostedBackend>();
        platform = stage.Get<LocalGameService>();
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(false, StandInAnswer.Success, 0, "", "")]
    [InlineData(true, StandInAnswer.Success, 0, "googlePlay", "me")]
    [InlineData(true, StandInAnswer.Refusal, 0, "", "")]
    [InlineData(true, StandInAnswer.Silence, 2, "", "")]
    public void The_game_starts_whatever_the_platform_answers(
        bool isAvailable,
        StandInAnswer answer,
        int seconds,
        string name,
        string id
    )
    {
        // This earlier sign-in is where the "me" of the second case comes from, as the platform
        // made below is never asked for a code.
        platform.AskForCode = (_, choose) => choose("me"); // signed in at an earlier start
        platform.Authenticate(silent: false, _ => { });
        // Delivers the waiting answer without moving the clock, from which the seconds are read
        // later.
        stage.Step(0);
        // A new object plays the next start of the game. It has to be on the stage before the
        // services start, or they would find the old one.
        platform = new LocalGameService { IsAvailable = isAvailable, Answer = answer };
        stage.Set(platform);
        var isReady = false;
        OutsideServices.Start(hosted, () => isReady = true);
        // The limit of ten seconds turns a start that never gets ready into a failed assertion
        // instead of an endless loop.
        while (!isReady && stage.Clock.UnscaledNow < 10)
            stage.Step(0.1);

        var service = ServiceLocator.Get<IFirstPartyService>()!;
        // The cast cuts off fractions, so the silent platform may hold up the start for two
        // seconds but not for three.
        Assert.Equal((seconds, name, id), ((int)stage.Clock.UnscaledNow, service.GetServiceName(), service.GetUserId()));

        platform.SignOut(); // a player who was signed in once stays known
        Assert.Equal(("", id), (service.GetServiceName(), service.GetUserId()));
    }

    [Fact]
    public void Both_accounts_are_linked_one_after_the_other_with_the_players_name()
    {
        Start();
        network.Profile["first_name"] = "Annegret Wilhelmine";
        network.Profile["last_name"] = "von Buxtehude";
        SignIn();
        ServiceLocator.Get<AccountService>()!.LinkFacebookAndPlayFab(Player());
        Wait();

        // The backend gets only the first 25 characters of the name, while the server below gets
        // all of it.
        Assert.Equal("Annegret Wilhelmine von B", hosted.DisplayName);
        Assert.Equal("Annegret Wilhelmine von Buxtehude", server.Sent["facebookName"]);
        // The second link is sent only after the first is answered. Its id "social" is the account
        // under which the test backend logs in everyone with a social token.
        server.Answer("{}");
        Assert.Equal(("social", "playFab"), (server.Sent["playFabId"], server.Sent["playFabName"]));
        server.Answer("{}");
        // Success is told once, after both links, and not after each.
        Assert.Equal(["linked"], heard);
    }

    [Fact]
    public void A_link_fails_where_any_of_the_services_does()
    {
        Start();
        var accounts = ServiceLocator.Get<AccountService>()!;
        accounts.LinkFacebookAndPlayFab(Player());
        // This failure comes at once, without a step of the stage and without a call to the
        // server.
        Assert.Equal((1, 0), (heard.Count, server.OpenCalls)); // nobody is signed in

        SignIn();
        hosted.Answer = StandInAnswer.Refusal;
        accounts.LinkFacebookAndPlayFab(Player());
        Wait();
        // When the backend refuses, the server must not hear of the link at all.
        Assert.Equal((2, 0), (heard.Count, server.OpenCalls));

        hosted.Answer = StandInAnswer.Success;
        accounts.LinkFacebookAndPlayFab(Player());
        Wait();
        server.Fail();
        Assert.Equal(["failed", "failed", "failed"], heard);
        // After the first link has failed, the second must not be tried.
        Assert.Equal(0, server.OpenCalls);
    }

    [Fact]
    public void A_sign_in_lasts_until_the_player_signs_out()
    {
        Start();
        SignIn();
        Assert.True(AtNextStart().IsFriendsPermissionsActive());

        network.LogOut();
        Assert.False(AtNextStart().IsPlayerAuthenticated);

        FacebookService AtNextStart()
        {
            // The new network object knows nothing from the old one, so a sign-in that is still
            // there must have been kept outside of it.
            var service = new FacebookService(new LocalSocialNetwork());
            service.Initialize();
            Wait();
            return service;
        }
    }

    [Fact]
    public void Friends_are_asked_for_only_with_permission()
    {
        Start();
        network.DeclinedPermissions.Add("user_friends");
        SignIn();
        Assert.False(ServiceLocator.Get<FacebookService>()!.IsFriendsPermissionsActive());

        // A permission that was declined once can still be given at a later sign-in.
        network.DeclinedPermissions.Clear();
        SignIn();
        Assert.True(ServiceLocator.Get<FacebookService>()!.IsFriendsPermissionsActive());
    }

    [Theory]
    [InlineData(1, "c")]
    [InlineData(3, "c b a")]
    public void Everybody_gets_the_news(int count, string expected)
    {
        Start();
        // News is kept newest first, so inserting at the front leaves "c b a", and a count of 1
        // gives only the c.
        foreach (var title in new[] { "a", "b", "c" })
            hosted.News.Insert(0, new(title, DateTime.UnixEpoch, title, "{}"));
        var service = ServiceLocator.Get<PlayFabService>()!;
        service.onTitleNewsResults += news => heard.Add(string.Join(' ', news.Select(item => item.Title)));
        service.LoadTitleNews(count);
        Wait();

        Assert.Equal([expected], heard);
        // The news came although nobody is signed in.
        Assert.False(service.isSignedIn);
    }

    [Fact]
    public void A_save_that_belongs_to_the_account_already_is_shown_before_one_is_chosen()
    {
        var player = Player();
        player.LinkUserAccount(
            _ => heard.Add("linked"),
            found => heard.Add($"{found}"),
            "me",
            "googlePlay",
            SelectAccountOption.none,
            false
        );
        // With no account selected, a reply that describes another save goes to the second
        // callback and links nothing. Two completed seasons are shown as 3, the season that the
        // player is in.
        server.Answer("""{"gameServiceUserDetails":{"uid":7,"totalSeasonsCompleted":2,"lastPlayed":99,"eggs":5,"beer":6}}""");
        player.LinkUserAccount(_ => heard.Add("linked"), null, "me", "googlePlay", SelectAccountOption.gameService, true);
        // Enum and bool travel to the server as plain strings.
        Assert.Equal(("gameService", "true"), (server.Sent["selectedAccount"], server.Sent["forceAccountLink"]));
        server.Answer("{}");

        Assert.Equal([$"{new UserDataPreview(7, 3, 99, 5, 6)}", "linked"], heard);
    }

    private void Start()
    {
        OutsideServices.Start(hosted, () => { });
        var accounts = ServiceLocator.Get<AccountService>()!;
        accounts.onPlayFabFacebookLinkSuccess += () => heard.Add("linked");
        accounts.onPlayFabFacebookLinkError += () => heard.Add("failed");
    }

    private void SignIn()
    {
        ServiceLocator.Get<FacebookService>()!.SignIn(null, silent: false);
        Wait();
    }

    private void Wait()
    {
        // Ten steps make one second, enough for services that succeed or refuse, but not for one
        // that stays silent.
        for (var frame = 0; frame < 10; frame++)
            stage.Step(0.1);
    }

    private VantorUserData Player()
    {
        var records = new DataManager();
        // Loading null starts the records without a saved game. The player shares the test's
        // server, so that its calls can be answered there.
        records.Load(null);
        return new(server, new VantorGameSave(), new VantorEconomy(), records);
    }
}

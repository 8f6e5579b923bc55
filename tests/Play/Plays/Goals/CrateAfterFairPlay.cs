namespace Vantor.Play;

public static class CrateAfterFairPlay
{
    [Play("The game signs in again for a fair's prizes, and the server still pays the crates that it rolled before")]
    public static void CrateAfterSigningInAgain(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToCrate();
        player.SaveNow();
        var hasLoaded = false;
        player.Services.eventManager.ReloadPlayer(success => hasLoaded = success);
        player.WaitUntil(() => hasLoaded, "second sign-in");

        player.ClaimGoal(slot);
        player.SeeCardsThrough();
        player.SaveNow(); // a correction fails the play
    }
}

namespace Vantor.Play;

internal static class GameStart
{
    /// <summary>Starts the real game for a player who has agreed to the terms, and waits until the title is gone.</summary>
    public static Loader StartGame(this Player player, BackendManager client)
    {
        TOSConsentHelper.ConsentToPolicyVersion(-1);
        var game = Loader.Start(new LocalContext(client));
        player.WaitUntil(() => game.IsInGame, "game behind the title");
        return game;
    }
}

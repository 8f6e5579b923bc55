/*
 * Measures building and signing one save batch for a player with a thousand cards. The constructor
 * registers the cards' records, gives each card an amount and runs sixty batches as a warm-up.
 * Each run then changes thirty cards, forces a save, takes the delta from the player and signs its
 * checksum and text. The player, the cards and the change counter live on from run to run.
 */
using System.Threading;
using Tessaro.Engine;

namespace Vantor.Bench;

/// <summary>What the game does every five seconds, for a player who has everything: a thousand cards with three values each.</summary>
public sealed class SaveBatch : IComparison, IDisposable
{
    private const int Cards = 1000;
    private const int ChangedCards = 30;

    private readonly Stage stage = new(DateTime.UnixEpoch);
    private readonly RequestSigner signer = new(BackendSecrets.Read().DecipherAppSecret());
    private readonly DataManager records = new();
    private readonly VantorGameSave save = new();
    private readonly VantorUserData player;
    private readonly CurrencySavedData[] cards;
    private int changes;

    public SaveBatch()
    {
        records.Load(null);
        for (var card = 0; card < Cards; card++)
            records.AddData($"Currency{card}", new VantorCurrencyData { id = $"Currency{card}" });

        var client = new BackendConfiguration().Connect(new EnvironmentConfiguration("http://game", BackendSecrets.Read()));
        player = new VantorUserData(client, save, new VantorEconomy(), records) { contentId = "VantorContent1" };
        cards =
        [
            .. Enumerable
                .Range(0, Cards)
                .Select(card => (CurrencySavedData)player.GetSavedData<ICurrencyData>($"Currency{card}", records)),
        ];
        // Done before PlayAWhile, so the first batch, with changes to all the cards, falls into
        // the warm-up and not into the measurement.
        foreach (var card in cards)
            card.SetAmount(12345.678);
        PlayAWhile();
    }

    public string What => "the batch of a player with 3,000 values, built and signed, against a millisecond of the processor";

    public void Ours()
    {
        Change();
        player.ForceSave();
        // The delta has to be taken before the earliest cache is forgotten.
        var state = player.GetUserDeltaData();
        player.ForgetEarliestKeyValueCache();
        signer.SignRequest(new Dictionary<string, string> { ["checksum"] = state.checksum, ["userDelta"] = state.userDeltaJson });
    }

    public void Plain() => Stopwatches.PassMillisecond();

    public void Dispose() => stage.Dispose();

    /// <summary>Between two batches the runtime has seconds to improve the code.</summary>
    private void PlayAWhile()
    {
        for (var batch = 0; batch < 60; batch++)
        {
            Ours();
            // Pauses after batches 9, 19 and so on up to 59, six times or 0.9 seconds in all.
            if (batch % 10 == 9)
                Thread.Sleep(150);
        }
    }

    private void Change()
    {
        // The index uses the counter before it goes up, the amount uses it after: the first change
        // gives card 0 the amount 1, the 1,001st gives it 1,001. So a card's new amount differs
        // from its last.
        for (var card = 0; card < ChangedCards; card++)
            cards[changes++ % Cards].SetAmount(changes);
    }
}

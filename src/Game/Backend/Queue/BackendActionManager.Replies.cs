using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>What the game server answers to a batch, and what becomes of a batch that it doesn't take.</summary>
public sealed partial class BackendActionManager
{
    private const BackendResponseError ErrorsOfLine =
        BackendResponseError.NetworkError | BackendResponseError.NetworkTimeout | BackendResponseError.ServerError;

    /// <summary>The server's answer has been taken over; with the actions that waited for it.</summary>
    public event Action<List<IBackendAction>>? onResponsesProcessed;

    public event OnServerCurrencyCorrectionHandler? onServerCurrencyCorrection;

    public event OnServerGoalCorrectionHandler? onServerGoalCorrection;

    /// <summary>The server holds another state than the game: what the game sent, in pieces.</summary>
    public event Action<List<string>>? onOutOfSync;

    /// <summary>A reply can't be read or taken over: its text, and why.</summary>
    public event Action<string, string>? onMalformedReply;

    /// <summary>The server didn't take a batch. Nothing more is sent until the game has started again.</summary>
    public event OnServiceCallError? onBatchFailed;

    private void HandleReply(SentBatch sent, JsonElement reply)
    {
        if (sent != batch)
            return; // the game has started again meanwhile

        try
        {
            TakeOver(sent, reply);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            var problem = exception is MissingResponseException missing ? $"{missing.Key}: {missing.Message}" : exception.Message;
            onMalformedReply?.Invoke(reply.GetRawText(), problem);
            HandleFailure(sent, BackendResponseError.MalformedData, exception.Message);
            return;
        }

        batch = null;
        onResponsesProcessed?.Invoke(sent.Awaiting);
        SendForWaiting();
    }

    private void TakeOver(SentBatch sent, JsonElement reply)
    {
        if (!reply.TryGetObject(out var results, "results"))
            throw new MissingResponseException("results");

        if (results.TryGetValue("actionData", out var actionData) && actionData.TryGetArray(out var answers))
            foreach (var (action, answer) in sent.Awaiting.Zip(answers))
                action.HandleRemoteResponse(answer);
        else if (sent.Awaiting.Count > 0)
            throw new MissingResponseException("actionData");

        if (results.TryGetValue("isOutOfSync", out var isOutOfSync) && isOutOfSync.ValueKind == JsonValueKind.True)
            onOutOfSync?.Invoke(userData!.GetEarliestKeyValueCache());
        else
            userData!.ForgetEarliestKeyValueCache();

        if (results.TryGetValue("overflow", out var corrections))
            ApplyCorrections(corrections);
    }

    private void ApplyCorrections(JsonElement corrections)
    {
        foreach (var correction in ServerCorrection.Read(corrections))
        {
            if (correction.CurrencyId is { } currencyId)
                onServerCurrencyCorrection?.Invoke(currencyId, correction.Delta);
            else if (correction.GoalField is { } field)
                onServerGoalCorrection?.Invoke(field, correction.SlotIndex, correction.GoalIndex, correction.Delta);
        }
    }

    /// <summary>The batch stays under way, so that nothing is sent after a state that the server doesn't have.</summary>
    private void HandleFailure(SentBatch sent, BackendResponseError error, string message)
    {
        if (sent != batch)
            return;

        sent.IsLost = (error & ErrorsOfLine) != 0 || BackendErrorTexts.IsDiskFull(error, message);
        Log.Error($"The game server didn't take a batch: {error}, {message}");
        if (error.HasFlag(BackendResponseError.OutOfSync) && shouldLogToTrackwell)
            onOutOfSync?.Invoke(userData!.GetEarliestKeyValueCache());
        onBatchFailed?.Invoke(error, message);
    }

    private sealed class MissingResponseException(string key) : Exception("Response missing for pending actions")
    {
        public string Key => key;
    }
}

using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Reading the server's replies, and what they tell besides the answer.</summary>
public sealed partial class BackendManager
{
    private readonly ServerTimeFilter serverTimes = new();
    private int seedToken = -1;

    /// <summary>The server's time in Unix milliseconds, where it is meant to correct the game's clock.</summary>
    public event Action<long>? onReceiveServerTime;

    public event Action<int>? onSeedTokenChange;

    public event Action<List<MessageQueuePayload>>? onMessageQueueItemsReceived;

    public event Action<List<CachedMilestoneRewards>>? onEventMilestoneDataReceived;

    public void SetSeedToken(int seedToken)
    {
        if (this.seedToken == seedToken)
            return;

        this.seedToken = seedToken;
        onSeedTokenChange?.Invoke(seedToken);
    }

    private void Answer(byte[] body, CallStart asked, OnServiceCallSuccess? successCallback, OnServiceCallError? errorCallback)
    {
        JsonElement reply;
        long? serverTime;
        try
        {
            reply = JsonElement.Parse(body);
            serverTime = Check(reply);
        }
        catch (RefusedCallException refusal)
        {
            FireBackendError(refusal.Error, refusal.Message, errorCallback);
            return;
        }
        catch (Exception exception)
        {
            FireBackendError(BackendResponseError.ClientError, exception.Message, errorCallback);
            return;
        }

        if (serverTime is { } told && serverTimes.Read(told, asked) is { } time)
            Tell(() => onReceiveServerTime?.Invoke(time));
        Tell(() => HandleMessageQueue(reply));
        Tell(() => HandleSeedToken(reply));
        Tell(() => HandleEventMilestoneData(reply));
        successCallback?.Invoke(reply);
    }

    /// <summary>A failing listener must not keep the answer from the caller.</summary>
    private static void Tell(Action listeners)
    {
        try
        {
            listeners();
        }
        catch (Exception exception)
        {
            Log.Error($"[BackendManager] What a reply told could not be handled: {exception}");
        }
    }

    /// <returns>The time that the game's clock has to take over, if any.</returns>
    private long? Check(JsonElement reply)
    {
        if (!reply.TryGetProperty("success", out var success))
            throw new RefusedCallException(BackendResponseError.MalformedData, "No 'success' key found in the response");
        if (success.GetInt64() != 1)
            throw ReadRefusal(reply);
        if (!reply.TryGetProperty("serverTime", out var time))
            throw new RefusedCallException(
                BackendResponseError.MalformedData,
                "No 'serverTime' received in the response of a failed request"
            );
        if (onReceiveServerTime is null)
            return null;

        if (!time.TryGetNatural(out var serverTime))
        {
            if (!time.TryGetReal(out var real))
                throw new RefusedCallException(
                    BackendResponseError.MalformedData,
                    "Key 'serverTime' was not a real or natural number"
                );

            serverTime = (long)real;
        }

        if (!reply.GetProperty("updateServerTime").TryGetBool(out var isUpdate))
            throw new RefusedCallException(BackendResponseError.MalformedData, "Key 'updateServerTime' was not a bool");

        return isUpdate && allowServerTimeUpdates ? serverTime : null;
    }

    private static RefusedCallException ReadRefusal(JsonElement reply)
    {
        if (!reply.TryGetProperty("error", out var error))
            return new(BackendResponseError.MalformedData, "No 'error' received in the response of a failed request");

        return new(BackendErrorTexts.Read(error.GetString()), reply.TryGetString(out var message, "message") ? message : "");
    }

    private void HandleMessageQueue(JsonElement reply)
    {
        if (!reply.TryGetObject(out var entries, "messages"))
            return;

        var messages = new List<MessageQueuePayload>();
        foreach (var (key, entry) in entries)
        {
            if (!int.TryParse(key, out var id) || id < 1)
                continue;

            try
            {
                messages.Add(new MessageQueuePayload(id, entry));
            }
            catch (Exception exception)
            {
                Log.Error($"[BackendManager] Could not generate MessageQueuePayload: {exception.Message}");
            }
        }

        if (messages.Count > 0)
            onMessageQueueItemsReceived?.Invoke(messages);
    }

    private void HandleSeedToken(JsonElement reply)
    {
        if (reply.TryGetNatural(out var token, "seedToken"))
            SetSeedToken((int)token);
    }

    private void HandleEventMilestoneData(JsonElement reply)
    {
        if (!reply.TryGetArray(out var events, "eventMilestoneData") || events.Count == 0)
            return;

        var readable = events.ConvertAll(ReadMilestones).OfType<CachedMilestoneRewards>().ToList();
        if (readable.Count > 0)
            onEventMilestoneDataReceived?.Invoke(readable);
    }

    /// <summary>Null for an entry that can't be read. The prizes of other events are still the player's.</summary>
    private static CachedMilestoneRewards? ReadMilestones(JsonElement entry)
    {
        try
        {
            return RecordJson.Read<CachedMilestoneRewards>(entry.GetRawText());
        }
        catch (JsonException exception)
        {
            Log.Error($"[BackendManager] Could not read the milestones of an event: {exception.Message}");
            return null;
        }
    }

    private sealed class RefusedCallException(BackendResponseError error, string message) : Exception(message)
    {
        public BackendResponseError Error { get; } = error;
    }
}

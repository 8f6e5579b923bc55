/*
 * Sends a batch as a form post and reports the outcome once through the callback. Send runs as a
 * coroutine that checks each frame for a reply or the deadline, while the logger watches isDone to
 * hold back its next batch.
 */
using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Tessaro.Services.Trackwell;

/// <summary>Posts one batch, signed as a whole.</summary>
public sealed class TrackwellRequest(string url, Dictionary<string, object> eventData)
{
    public TrackwellResponseHandler? onResponseCallback { get; set; }

    /// <summary>
    /// True before Send starts as well, so it means "not under way" rather than "was sent".
    /// </summary>
    public bool isDone { get; set; } = true;

    public IEnumerator Send()
    {
        isDone = false;
        var config = Trackwell.Instance.config!;
        using var request = HttpCall.Post(url, MakeForm(config.appSecret));
        var deadline = DeviceTime.SteadyUtcNow.AddSeconds(config.requestTimeOut);
        request.Send();
        while (!request.IsDone && DeviceTime.SteadyUtcNow <= deadline)
            yield return null;

        // The callback runs before isDone turns true, so the logger has settled or requeued this
        // batch before it may start another.
        if (request.IsDone)
            onResponseCallback?.Invoke(request.Download!.Text, request.GetResponseCategory(), eventData, request.Error);
        else
            onResponseCallback?.Invoke("", WebRequestStatus.Incomplete, eventData, "Request Timed Out");
        isDone = true;
    }

    /// <summary>
    /// Turns values into texts before signing, so the signature covers exactly what the form
    /// carries. The fields are a new table, which leaves eventData unsigned for the callback.
    /// </summary>
    private HttpForm MakeForm(string secret)
    {
        var fields = eventData.ToDictionary(entry => entry.Key, entry => (object)EventValues.ToText(entry.Value));
        fields.Remove("signature");
        HMACAuthenticator.SignData(fields, secret);

        var form = new HttpForm();
        foreach (var (key, value) in fields)
            form.AddField(key, (string)value);
        return form;
    }
}

using System.Net;
using System.Text;
using System.Text.Json;

namespace Vantor.Play;

/// <summary>
/// Records what the game sends and what the server confirms. At the next start the server must return the last confirmed
/// state, or the one after it if that was on its way: never an older one, a part of one, or something else.
/// </summary>
internal sealed class SaveAuditor
{
    /// <summary>The server sets it when it has sent the state for the first time, and takes nothing else from the game.</summary>
    private const string SetByServer = "VantorContent1.hasStarted";

    private Dictionary<string, string>? confirmed;
    private Dictionary<string, string>? unconfirmed;

    /// <summary>Batches that the server said it had taken.</summary>
    public int Confirmations { get; private set; }

    /// <summary>Batches that got no reply: those that the server kept, and those that were lost when the game was killed.</summary>
    public (int Kept, int Lost) Unanswered { get; private set; }

    public List<string> Faults { get; } = [];

    /// <returns>The state that is being sent; null for a batch that only loads the content.</returns>
    public Dictionary<string, string>? OnRequest(byte[] form)
    {
        if (FieldOf(form, "actions").Contains(nameof(VantorBeginContentAction), StringComparison.Ordinal))
            return null;

        lock (this)
            return unconfirmed = Texts(JsonElement.Parse(FieldOf(form, "userDelta")));
    }

    public void OnReply(Dictionary<string, string>? sent, byte[] reply)
    {
        lock (this)
        {
            var answer = JsonElement.Parse(reply);
            if (answer.GetProperty("success").GetInt32() != 1)
                return; // a call of a game that was killed, refused because a new one has signed in

            var results = answer.GetProperty("results");
            if (results.GetProperty("overflow").EnumerateObject().Any())
                Faults.Add($"The server counts otherwise: {results.GetProperty("overflow")}");
            if (sent is null)
                Compare(Texts(results.GetProperty("actionData")[0]));
            else if (sent == unconfirmed)
                (confirmed, unconfirmed, Confirmations) = (sent, null, Confirmations + 1);
        }
    }

    private static string FieldOf(byte[] form, string name)
    {
        var field = Encoding
            .ASCII.GetString(form)
            .Split('&')
            .First(field => field.StartsWith(name + "=", StringComparison.Ordinal));
        return WebUtility.UrlDecode(WebUtility.UrlDecode(field[(name.Length + 1)..]));
    }

    private static Dictionary<string, string> Texts(JsonElement state) =>
        state
            .EnumerateObject()
            .Where(entry => entry.Name is not ("seedToken" or SetByServer))
            .ToDictionary(entry => entry.Name, entry => entry.Value.ToString());

    private void Compare(Dictionary<string, string> loaded)
    {
        if (confirmed is null || SavedStates.Differences(confirmed, loaded).Length == 0)
        {
            if (unconfirmed is not null)
                Unanswered = (Unanswered.Kept, Unanswered.Lost + 1);
        }
        else if (unconfirmed is not null && SavedStates.Differences(unconfirmed, loaded).Length == 0)
            Unanswered = (Unanswered.Kept + 1, Unanswered.Lost);
        else
            Faults.Add(
                $"The server tells a state that it was never sent. From the nearest: {string.Join(", ", FewestDifferences(loaded))}"
            );

        (confirmed, unconfirmed) = (loaded, null);
    }

    private string[] FewestDifferences(Dictionary<string, string> loaded) =>
        new[] { confirmed!, unconfirmed ?? confirmed! }
            .Select(state => SavedStates.Differences(state, loaded))
            .MinBy(found => found.Length)!;
}

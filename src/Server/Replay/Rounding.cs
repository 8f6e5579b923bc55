namespace Vantor.Server;

/// <summary>
/// How far the game's amounts may be from the server's without anybody being wrong. Many small payouts add up to a little more
/// or less than one of them all, and that error stays when most of the amount is spent.
/// </summary>
internal sealed class Rounding
{
    /// <summary>As a part of the most that the player had during the batch.</summary>
    private const double RelativeError = 1e-9;

    private readonly Dictionary<string, double> largest = [];

    public void Note(string key, double amount) => largest[key] = Math.Max(amount, largest.GetValueOrDefault(key));

    public void Forget(string key) => largest.Remove(key);

    public double ErrorOf(string key) => largest.GetValueOrDefault(key) * RelativeError;

    /// <summary>The game sends whole amounts and ignores corrections below one, so less than one is never a difference.</summary>
    public bool Explains(string key, double difference) => Math.Abs(difference) < Math.Max(1, ErrorOf(key));
}

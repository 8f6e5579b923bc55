namespace Vantor.Bench;

/// <summary>
/// Two ways of doing the same work, measured in one process since machines differ. Prepare both in the constructor;
/// a class that implements this is found by itself, and its name is the comparison's.
/// </summary>
public interface IComparison
{
    /// <summary>What is compared with what.</summary>
    string What { get; }

    /// <summary>A piece of work of about a millisecond, as the game does it.</summary>
    void Ours();

    /// <summary>The same work as plainly as possible.</summary>
    void Plain();
}

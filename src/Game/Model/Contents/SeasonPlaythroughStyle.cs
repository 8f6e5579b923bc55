namespace Vantor;

public enum SeasonPlaythroughStyle
{
    /// <summary>Each slot once, in order; then the content is over.</summary>
    Sequential,

    /// <summary>After the last slot the least played one comes again.</summary>
    LoopingSequential,
}

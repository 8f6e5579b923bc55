using System.Collections;
using Tessaro.Engine;

namespace Vantor;

internal static class SequenceExtensions
{
    /// <summary>Yield this to go on in the same frame when the other sequence has ended already.</summary>
    public static IEnumerator ToEnd(this SequenceHandle other)
    {
        if (!other.HasEnded)
            yield return other;
    }
}

namespace Vantor.ContentTools;

/// <summary>All that one check found wrong, each fault on a line of its own.</summary>
public sealed class ContentFaultException(IReadOnlyCollection<ContentFault> faults)
    : Exception(string.Concat(faults.Select(fault => fault + Environment.NewLine)))
{
    public static void ThrowIfAny(IReadOnlyCollection<ContentFault> faults)
    {
        if (faults.Count > 0)
            throw new ContentFaultException(faults);
    }
}

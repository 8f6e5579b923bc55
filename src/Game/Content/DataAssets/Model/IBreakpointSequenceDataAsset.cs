/*
 * Lets callers read a breakpoint sequence without knowing its record's class.
 */
namespace Vantor;

public interface IBreakpointSequenceDataAsset : IGuidReferenceableAsset
{
    IBreakpointSequenceData data { get; }
}

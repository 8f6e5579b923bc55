/*
 * Lets callers read a breakpoint without knowing its record's class.
 */
namespace Vantor;

public interface IBreakpointDataAsset : IGuidReferenceableAsset
{
    IBreakpointData data { get; }
}

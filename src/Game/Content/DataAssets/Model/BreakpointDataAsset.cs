/*
 * Wraps a breakpoint record, exposed as IBreakpointData; a reset copies it.
 */
namespace Vantor;

public sealed class BreakpointDataAsset(BreakpointData record)
    : CopiedDataAsset<BreakpointData, IBreakpointData>(record),
        IBreakpointDataAsset;

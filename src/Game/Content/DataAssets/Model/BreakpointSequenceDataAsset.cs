/*
 * Wraps a breakpoint sequence record; a reset replaces the sequence by its copy.
 */
namespace Vantor;

public sealed class BreakpointSequenceDataAsset(BreakpointSequenceData record)
    : CopiedDataAsset<BreakpointSequenceData, IBreakpointSequenceData>(record),
        IBreakpointSequenceDataAsset;

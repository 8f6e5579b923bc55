/*
 * Wraps one list of goal ids at slot 0 for an episode.
 */
namespace Vantor;

public sealed class GoalDataSequenceFlatBufferDataProvider()
    : FlatBufferDataProvider<GoalDataSequence>(row => new(row.Texts(0, sequence => sequence.goalIds)));

namespace Vantor.Play;

/// <summary>
/// A class marked <c>[Collection(nameof(RunsAlone))]</c> runs while no other does. That is for plays that measure the
/// whole process, such as its memory.
/// </summary>
[CollectionDefinition(nameof(RunsAlone), DisableParallelization = true)]
public sealed class RunsAlone;

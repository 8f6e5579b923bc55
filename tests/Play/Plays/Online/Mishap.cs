namespace Vantor.Play;

/// <summary>What can happen to the device of a <see cref="RoughGame"/>.</summary>
internal enum Mishap
{
    ClockSetForward,
    ClockSetBack,
    Asleep,
    Minimised,
    MinimisedAndAsleep,
    Closed,
    Killed,
}

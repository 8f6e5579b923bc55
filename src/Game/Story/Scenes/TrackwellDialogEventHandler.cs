namespace Vantor;

/// <param name="plotpointScreen">The number of the picture that was left, from 1.</param>
/// <param name="duration">Whole seconds spent on it.</param>
public delegate void TrackwellDialogEventHandler(
    string plotpointId,
    int plotpointIndex,
    int plotpointScreen,
    int totalDialog,
    int duration
);

namespace Tessaro.Services.Plotpoints;

/// <summary>Where an actor stands on a story frame, and in which pose.</summary>
public record struct ActorRenderSettings(
    int slotIndex,
    int sortingOrder,
    bool flipX,
    bool flipY,
    string pose,
    string facePose,
    string pupilsPose,
    string handPose
);

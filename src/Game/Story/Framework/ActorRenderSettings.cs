using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>Where an actor stands on a story frame, and in which pose.</summary>
[Authored]
public record struct ActorRenderSettings(
    [property: Authored] int slotIndex,
    [property: Authored] int sortingOrder,
    [property: Authored] bool flipX,
    [property: Authored] bool flipY,
    [property: Authored] string pose,
    [property: Authored] string facePose,
    [property: Authored] string pupilsPose,
    [property: Authored] string handPose
)
{
    public ActorRenderSettings()
        : this(0, 0, false, false, "", "", "", "") { }
}

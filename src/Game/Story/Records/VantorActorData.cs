using Tessaro.Services.Plotpoints;

namespace Vantor;

/// <summary>A character on a story frame. Equal actors of two frames share one figure.</summary>
public sealed record VantorActorData(string characterId, ActorRenderSettings renderSettings)
{
    public int slotIndex => renderSettings.slotIndex;
}

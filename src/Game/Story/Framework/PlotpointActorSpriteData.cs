using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>An actor that is one flat picture.</summary>
[Authored]
public sealed class PlotpointActorSpriteData : IPlotpointActorData
{
    [Authored]
    private ActorRenderSettings renderSettings;

    [Authored]
    public ObjectTemplate asset { get; private set; } = null!;

    public int slotIndex => renderSettings.slotIndex;

    public void Load(Action onComplete) => onComplete();

    public void ApplyActorSetting(IPlotpoint plotpoint, Graphic renderer)
    {
        var sprite =
            renderer as Sprite ?? throw new InvalidOperationException($"[PlotpointActorSpriteData] {asset.Name} has no sprite.");
        (sprite.FlipX, sprite.FlipY, sprite.Order) = (renderSettings.flipX, renderSettings.flipY, renderSettings.sortingOrder);
    }

    public bool Equals(IPlotpointActorData? other) =>
        other is PlotpointActorSpriteData actor && actor.asset == asset && actor.renderSettings == renderSettings;
}

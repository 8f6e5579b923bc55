using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>Somebody on a picture.</summary>
public interface IPlotpointActorData : IEquatable<IPlotpointActorData>
{
    ObjectTemplate? asset { get; }

    int slotIndex { get; }

    /// <summary>The <see cref="asset"/> is there once this has called back.</summary>
    void Load(Action onComplete);

    /// <summary>Called each time that the picture is shown, because pictures share their figures.</summary>
    void ApplyActorSetting(IPlotpoint plotpoint, Graphic renderer);
}

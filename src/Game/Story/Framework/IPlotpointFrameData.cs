using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>The record of one picture. Its assets are there once <see cref="Load"/> has called back.</summary>
public interface IPlotpointFrameData
{
    ISpeechBubbleData? speechBubbleData { get; }

    IPlotpointAction[] plotpointActions { get; }

    IPlotpointActorData[] actorDataAssets { get; }

    ObjectTemplate? sceneAsset { get; }

    void Load(Action onComplete);
}

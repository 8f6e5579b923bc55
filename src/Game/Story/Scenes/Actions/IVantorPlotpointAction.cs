using Tessaro.Services.Plotpoints;

namespace Vantor;

public interface IVantorPlotpointAction : IPlotpointAction
{
    /// <summary>Taps don't lead to the next picture now.</summary>
    bool isBlocking { get; }
}

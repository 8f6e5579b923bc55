using Tessaro.Engine;

namespace Vantor;

/// <summary>Skips if the player has had a free crate.</summary>
[Authored]
public sealed class FtueSkipSequenceIfTimerGachaOpenedAction : FtueSkipSequenceActionBase
{
    protected override bool EvaluateSkipCondition() =>
        screens.timerGachaEnabled && screens.content.vantorContentSavedData.timerGachaLastOpenedTime > 0;
}

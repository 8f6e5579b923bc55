/*
 * Sets the contract for a scene player: Initialize with the frames, load them, then call
 * PlaySequence. In Plotpoint, NextFrame after the last frame leads to FinishPlotpoint, which
 * raises onSequenceCompleted.
 */
using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

/// <summary>Plays a scene picture by picture. A "frame" is one such picture.</summary>
public interface IPlotpoint
{
    event Action<IPlotpoint>? onSequenceCompleted;

    IPlotpointFrameData[] frameDatas { get; }

    /// <summary>
    /// Plotpoint gives null when currFrameIndex is out of range, as with an empty scene.
    /// </summary>
    IPlotpointFrameData? currFrameData { get; }

    int currFrameIndex { get; }

    ISpeechBubble speechBubble { get; }

    bool isPlaying { get; }

    void Initialize(IPlotpointFrameData[] frames);

    void PreloadAll(Action? onComplete);

    void LoadFrame(int index, Action? onComplete);

    void UnloadAll(Action? onComplete);

    void UnloadFrame(int index);

    void PlaySequence(int startFrame);

    /// <summary>
    /// In Plotpoint this only stops presses from leading on; a direct NextFrame still works.
    /// </summary>
    void PauseSequence();

    void ResumeSequence();

    void NextFrame();

    void SetFrame(int index);

    void ForceCompleteCurrentFrame();

    void Hide();

    void Show();

    void FinishPlotpoint();

    /// <summary>An actor's place; null for -1.</summary>
    Transform? GetSlot(int index);
}

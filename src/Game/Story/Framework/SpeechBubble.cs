using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

public abstract class SpeechBubble : Component, ISpeechBubble
{
    public abstract void Initialize();

    public abstract void Hide();

    public abstract void Show();

    public abstract void ApplyData(Transform? slot, ISpeechBubbleData data);
}

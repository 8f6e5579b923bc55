/*
 * Shows, hides and fills a speech bubble, whose slot may be null.
 */
using Tessaro.Engine;

namespace Tessaro.Services.Plotpoints;

public interface ISpeechBubble
{
    void Initialize();

    void Hide();

    void Show();

    void ApplyData(Transform? slot, ISpeechBubbleData data);
}

namespace Tessaro.Engine;

/// <summary>One sound on a device. It frees itself at its end.</summary>
public interface ISoundVoice
{
    float Gain { set; }

    bool Loop { set; }

    void Stop();
}

namespace Tessaro.Services.AudioController;

public interface IAudioDataBase
{
    void Init();

    void Cleanup();

    /// <summary>Null, with a warning in the log, for an id that there isn't.</summary>
    IAudioGroup? Get(string audioClipId);
}

namespace Tessaro.Services.AudioController;

public interface IAudioDataBase
{
    void Init();

    void Cleanup();

    /// <summary>Null, with a warning in the log, for an unknown id.</summary>
    IAudioGroup? Get(string audioClipId);
}

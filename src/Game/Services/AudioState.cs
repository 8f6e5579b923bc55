namespace Vantor;

public enum AudioState
{
    Off = 0,
    On = 1,
}

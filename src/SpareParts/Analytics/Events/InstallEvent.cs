namespace Tessaro.Services.Trackwell;

public sealed class InstallEvent : TrackwellEvent
{
    public InstallEvent(InstallType type, string? source, string? subsource)
        : base("install")
    {
        Add("type", type.ToString().ToLowerInvariant(), 16);
        Add("source", source, 256);
        Add("subsource", subsource, 64);
    }

    public enum InstallType
    {
        New = 0,
        Reactivate = 1,
    }
}

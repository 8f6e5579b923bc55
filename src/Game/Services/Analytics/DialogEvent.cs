using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>The player has read one frame of a story scene.</summary>
public sealed class DialogEvent : TrackwellEvent
{
    public const string EVENT_NAME = "dialogEvent";
    public const int NAME_SIZE = 64;

    /// <param name="dialogScreen">The frame's number, from 1.</param>
    /// <param name="duration">Whole seconds spent on the frame.</param>
    public DialogEvent(string? name, int plotPoint, int dialogScreen, int totalDialog, int duration)
        : base(EVENT_NAME)
    {
        Add("name", name, NAME_SIZE);
        Add("plotPoint", plotPoint);
        Add("dialogScreen", dialogScreen);
        Add("totalDialog", totalDialog);
        Add("duration", duration);
    }
}

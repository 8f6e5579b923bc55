namespace Vantor;

public enum PlotpointSlotType
{
    None = -1,
    Actor = 0,
    Prop = 1,
    OffscreenActor = 2,
    TVActor = 3,
    Action = 4,
}

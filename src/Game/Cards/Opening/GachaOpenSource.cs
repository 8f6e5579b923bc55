namespace Vantor;

public enum GachaOpenSource
{
    Goal,
    Store,
    TimerGacha,
    Breakpoint,
}

namespace Vantor;

/// <summary>Kinds of screens for which views can be arranged differently.</summary>
public enum DeviceModel
{
    None = 0,
    All = 1,
    NotchedDevice = 2,
    IPad = 3,
    IPadAspectDevice = 4,
}

namespace Vantor;

public enum FlatBufferMode
{
    ReadWrite = 0,
    ReadOnly = 1,
    WriteOnly = 2,
}

namespace Vantor;

/// <summary>Which of two games the player keeps.</summary>
public enum DataSelection
{
    Local = 0,
    Remote = 1,
}

namespace Tessaro.Core;

/// <summary>What a setting does to the value that it is applied to.</summary>
public enum ToggleableSettingBehaviour
{
    Override = 0,
    Additive = 1,
    Multiplicative = 2,
}

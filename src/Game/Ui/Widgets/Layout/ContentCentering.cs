namespace Vantor;

/// <summary>The axes on which a layout group centres its content.</summary>
public enum ContentCentering
{
    None = 0,
    CenterOnMainAxis = 1,
    CenterOnSecondaryAxis = 2,
    CenterAll = 3,
}

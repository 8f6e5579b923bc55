namespace Vantor;

/// <summary>On which axes a layout group centres all of its content.</summary>
public enum ContentCentering
{
    None = 0,
    CenterOnMainAxis = 1,
    CenterOnSecondaryAxis = 2,
    CenterAll = 3,
}

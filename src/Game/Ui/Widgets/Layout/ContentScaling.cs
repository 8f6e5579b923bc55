namespace Vantor;

/// <summary>How large a layout group shows its children.</summary>
public enum ContentScaling
{
    NoScaling = 0,
    Manual = 1,
    FillHeight = 2,
    FillWidth = 3,
}

namespace Vantor;

/// <summary>Where content rests that is smaller than the scroll area.</summary>
public enum SmallContentHandling
{
    SlideAcrossScrollArea = 0,
    CenterInScrollArea = 1,
    ClampToMaxOfScrollArea = 2,
    ClampToMinOfScrollArea = 3,
}

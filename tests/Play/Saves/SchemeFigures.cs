namespace Vantor.Play;

internal static class SchemeFigures
{
    /// <summary>How many more a scheme needs for its next bonus. 0 if it has every one.</summary>
    public static int CustomersToBonus(this IBusiness scheme) =>
        scheme.businessSavedData.GetBreakpointProgression(scheme.breakpointSequence).nextLevelProgression
        - scheme.businessSavedData.progression;
}

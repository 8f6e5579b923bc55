namespace Vantor;

public static class VersionUtility
{
    /// <summary>Negative when the first is lower, number by number. 0 also when one of them is no version.</summary>
    public static int VersionStringCompare(string? versionStringA, string? versionStringB) =>
        Version.TryParse(versionStringA, out var a) && Version.TryParse(versionStringB, out var b) ? a.CompareTo(b) : 0;
}

/// <summary>The sources that a build was made from.</summary>
public record struct VantorVersionInfoData(string branchName, string commitHash);

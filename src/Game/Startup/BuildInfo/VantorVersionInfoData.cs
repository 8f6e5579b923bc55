namespace Vantor;

/// <summary>The sources that a build was made from.</summary>
public record struct VantorVersionInfoData(string branchName, string commitHash);

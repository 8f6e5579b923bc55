namespace Tessaro.Core;

public static class CodeStructureUtilities
{
    /// <summary>Throws if one of the dependencies is null.</summary>
    public static void EnforceNoNullParameters(params object?[] args)
    {
        var missing = Array.IndexOf(args, null);
        if (missing >= 0)
            throw new ArgumentNullException($"Argument {missing + 1} cannot be null");
    }
}

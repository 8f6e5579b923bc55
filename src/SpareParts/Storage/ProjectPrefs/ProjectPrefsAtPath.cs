namespace Tessaro.Core;

public sealed class ProjectPrefsAtPath : AbstractProjectPrefs
{
    public ProjectPrefsAtPath(string filePath)
    {
        this.filePath = filePath;
        Load();
    }

    public override string filePath { get; }
}

namespace Vantor.ContentTools;

/// <summary>One run of the build: where the content lies, where its files go, and what the checks found.</summary>
public sealed class ContentBuild
{
    private readonly ValidationPlan plan;

    public ContentBuild(string contentFolder, string outputFolder)
    {
        ContentFolder = contentFolder;
        OutputFolder = outputFolder;
        Records.Load(null);
        plan = new ValidationPlan(Records);
    }

    public string ContentFolder { get; }

    /// <summary>Views, records, pictures and sounds.</summary>
    public string AssetFolder => Path.Combine(ContentFolder, "AssetBundles");

    public string OutputFolder { get; }

    /// <summary>Every record of the content, once the content files have been built.</summary>
    public IDataManager Records { get; } = new DataManager();

    /// <summary>All English texts by their ids.</summary>
    public IReadOnlyDictionary<string, string> Texts { get; set; } = new Dictionary<string, string>();

    /// <summary>All texts of each other language, by its name.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, string>> Translations { get; set; } =
        new Dictionary<string, IReadOnlyDictionary<string, string>>();

    /// <summary>What the build keeps for its next run. It is no part of the game.</summary>
    public string Cache => Path.Combine(OutputFolder, "cache");

    /// <summary>Assets that the build makes itself: another folder like <see cref="AssetFolder"/>.</summary>
    public string MadeAssets => Path.Combine(Cache, "assets");

    public ValidationReport Report => plan.report;

    /// <summary>Writes an asset into <see cref="MadeAssets"/>.</summary>
    public void MakeAsset(string name, string text)
    {
        text = text.ReplaceLineEndings("\n"); // the same bytes on every system
        var path = Path.Combine(MadeAssets, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>Removes what earlier builds have made. Some of it may no longer be wanted.</summary>
    public void RemoveMadeAssets()
    {
        if (Directory.Exists(MadeAssets))
            Directory.Delete(MadeAssets, recursive: true);
    }

    /// <summary>
    /// Runs one check. Whatever it throws is a fault of the content, which the build names at its end; true without one.
    /// Many faults at once: return them instead.
    /// </summary>
    public bool Check(string name, Action check)
    {
        var test = new ContentCheck(name, check);
        plan.Validate(test);
        return test.Passed;
    }

    /// <summary>Runs one check that finds all faults of its kind.</summary>
    public bool Check(string name, Func<IEnumerable<ContentFault>> findFaults) =>
        Check(name, () => ContentFaultException.ThrowIfAny([.. findFaults()]));

    private sealed class ContentCheck(string name, Action check) : IValidatable
    {
        public string name { get; } = name;

        public bool Passed { get; private set; }

        public void Run()
        {
            check();
            Passed = true;
        }
    }
}

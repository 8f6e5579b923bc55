using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Security.Cryptography;
using System.Text.RegularExpressions;
using Vantor.Server;

namespace Vantor.Play;

/// <summary>
/// Keeps recorded saves in <c>out/saves</c> until the content's numbers, the model, the server or the recording code
/// change. Work on views and plays doesn't make them stale.
/// </summary>
internal static partial class SaveCache
{
    private static readonly Lazy<string> Folder = new(OpenFolder);

    /// <summary>Several may record the same save at the same time: each has its own folder, and the first one's is kept.</summary>
    public static Recording FindOrRecord(string name, Action<Recording> record)
    {
        var finished = Path.Combine(Folder.Value, name);
        if (Directory.Exists(finished))
            return new Recording(finished);

        var unfinished = Directory.CreateDirectory($"{finished}.{Guid.NewGuid():N}").FullName;
        try
        {
            record(new Recording(unfinished));
            Directory.Move(unfinished, finished);
        }
        catch (IOException) when (Directory.Exists(finished))
        {
            // The other one was faster.
        }
        finally
        {
            if (Directory.Exists(unfinished))
                Directory.Delete(unfinished, recursive: true);
        }

        return new Recording(finished);
    }

    [GeneratedRegex("/src/Server/|/src/Game/(Model|Backend|Content)/|/tests/Play/Saves/")]
    private static partial Regex FoldersThatShapeSaves { get; }

    private static string OpenFolder()
    {
        var current = Directory.CreateDirectory(Path.Combine(Repository.Saves, Fingerprint()));
        current.LastWriteTimeUtc = DateTime.UtcNow;
        foreach (var stale in current.Parent!.GetDirectories().Where(one => one.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-1)))
            stale.Delete(recursive: true);
        return current.FullName;
    }

    private static string Fingerprint()
    {
        Assembly[] code = [typeof(Loader).Assembly, typeof(GameServer).Assembly, typeof(SaveCache).Assembly];
        var content = Directory
            .EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "content"), "*", SearchOption.AllDirectories)
            .Where(file => Path.GetExtension(file) == ".bytes" || Path.GetFileName(file) == "settings.json")
            .Order(StringComparer.Ordinal)
            .Select(File.ReadAllBytes);

        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var bytes in code.SelectMany(SourceChecksums).Concat(content))
            hash.AppendData(bytes);
        return Convert.ToHexStringLower(hash.GetHashAndReset(), 0, 8);
    }

    /// <summary>The debug symbols have a checksum of each source file as it was compiled, whatever was edited since.</summary>
    private static List<byte[]> SourceChecksums(Assembly assembly)
    {
        using var file = MetadataReaderProvider.FromPortablePdbStream(
            File.OpenRead(Path.ChangeExtension(assembly.Location, ".pdb"))
        );
        var symbols = file.GetMetadataReader();
        var usedByServer = FindSourcesUsedByServer(assembly, symbols);
        return
        [
            .. from handle in symbols.Documents
            let source = symbols.GetDocument(handle)
            let path = symbols.GetString(source.Name).Replace('\\', '/')
            where FoldersThatShapeSaves.IsMatch(path) || usedByServer.Contains(handle)
            where !path.Contains("/obj/", StringComparison.Ordinal)
            select symbols.GetBlobBytes(source.Hash),
        ];
    }

    /// <summary>Many rules, such as those of crates and offers, stand beside the views of their feature. The server plays by them, too.</summary>
    private static HashSet<DocumentHandle> FindSourcesUsedByServer(Assembly assembly, MetadataReader symbols)
    {
        const BindingFlags Own =
            BindingFlags.DeclaredOnly
            | BindingFlags.Instance
            | BindingFlags.Static
            | BindingFlags.Public
            | BindingFlags.NonPublic;

        using var file = new PEReader(File.OpenRead(typeof(GameServer).Assembly.Location));
        var server = file.GetMetadataReader();
        var used = server
            .TypeReferences.Select(server.GetTypeReference)
            .Select(type => $"{server.GetString(type.Namespace)}.{server.GetString(type.Name)}")
            .ToHashSet();
        return
        [
            .. from type in assembly.GetTypes()
            where used.Contains(type.FullName!)
            from method in type.GetMembers(Own).OfType<MethodBase>()
            let handle = (MethodDefinitionHandle)MetadataTokens.EntityHandle(method.MetadataToken)
            select symbols.GetMethodDebugInformation(handle).Document,
        ];
    }
}

using System.Diagnostics;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// Damages content files at random and loads them: each must load, or be refused as a damaged file, quickly and without
/// asking for much memory.
/// </summary>
public sealed class DamageCommand : ICommand
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    public string Name => "damage";
    public string Arguments => "OUT TIMES";
    public string Description => "damages the content files in OUT in TIMES ways and sees that the game stands it";

    public int Run(IReadOnlyList<string> arguments)
    {
        var files = Directory.GetFiles(arguments[0], "*.bytes", SearchOption.AllDirectories).Order().ToArray();
        if (files.Length == 0)
            throw new FileNotFoundException($"{arguments[0]} holds no content files");

        var originals = Array.ConvertAll(files, File.ReadAllBytes);
        var loaded = 0;
        var faults = 0;

        var sink = Log.Sink;
        Log.Sink = _ => { }; // the rows that don't load would fill the screen
        for (var seed = 0; seed < int.Parse(arguments[1]); seed++)
        {
            var number = seed % files.Length;
            var fault = Try(files[number], originals[number], new Random(seed), ref loaded);
            if (fault is null)
                continue;

            faults++;
            Console.WriteLine($"{Path.GetFileName(files[number])}, damage {seed}: {fault}");
        }

        Log.Sink = sink;
        Console.WriteLine($"{arguments[1]} damaged files: {loaded} loaded, {faults} made trouble, the others were refused");
        return faults == 0 ? CommandLine.Success : CommandLine.Failure;
    }

    /// <returns>What went wrong, if anything.</returns>
    private static string? Try(string file, byte[] original, Random random, ref int loaded)
    {
        var bytes = Damage(original, random);
        var watch = Stopwatch.StartNew();
        var before = GC.GetAllocatedBytesForCurrentThread();
        try
        {
            ContentFileReader.Read(file, bytes);
            loaded++;
        }
        catch (ContentFileException) { }
        catch (Exception fault)
        {
            return fault.ToString();
        }

        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        if (allocated > 1_000_000 + 100L * original.Length)
            return $"it took {allocated:N0} bytes";
        return watch.Elapsed > Patience ? $"it took {watch.Elapsed}" : null;
    }

    private static byte[] Damage(byte[] original, Random random)
    {
        if (random.Next(10) == 0)
            return original[..random.Next(original.Length)];

        var bytes = (byte[])original.Clone();
        for (var times = random.Next(1, 4); times > 0; times--)
        {
            var at = random.Next(bytes.Length - 4);
            switch (random.Next(4))
            {
                case 0:
                    bytes[at] = (byte)random.Next(256);
                    break;
                case 1:
                    BitConverter.TryWriteBytes(bytes.AsSpan(at & ~3), random.Next(-64, 64));
                    break;
                case 2:
                    var large = random.Next(2) == 0 ? int.MaxValue : random.Next(bytes.Length);
                    BitConverter.TryWriteBytes(bytes.AsSpan(at & ~3), large);
                    break;
                default: // an offset that leads elsewhere in the file
                    bytes.AsSpan(random.Next(bytes.Length - 4) & ~3, 4).CopyTo(bytes.AsSpan(at & ~3));
                    break;
            }
        }

        return bytes;
    }
}

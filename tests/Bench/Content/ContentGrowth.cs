/*
 * Shows whether loading costs more per record as a content file grows. The constructor saves the
 * same 5,000 numbered sets of records once as one file and once as a hundred files of fifty, and
 * keeps the bytes in memory. Both runs go through the same Load, which puts all its files into one
 * new DataManager, so only the division into files differs.
 */
namespace Vantor.Bench;

/// <summary>A content file with a hundred times the records, and a hundred files with the same records together.</summary>
public sealed class ContentGrowth : IComparison, IDisposable
{
    private const int Times = 100;
    private const int Records = 50;

    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;
    private readonly byte[] large;
    private readonly byte[][] small;

    public ContentGrowth()
    {
        large = Save(0, Times * Records);
        // Part 0 holds the numbers 0 to 49 and part 99 holds 4,950 to 4,999, so together they
        // cover the large file without overlap.
        small = [.. Enumerable.Range(0, Times).Select(part => Save(part * Records, Records))];
    }

    public string What => "loading one content file against a hundred files that hold the same together";

    public void Ours() => Load(large);

    public void Plain() => Load(small);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static void Load(params byte[][] files)
    {
        var records = new DataManager();
        records.Load(null);
        var manager = new FlatBufferContentManager(records);
        foreach (var bytes in files)
            manager.LoadGlobalData(bytes);
    }

    private byte[] Save(int first, int count)
    {
        var records = new DataManager();
        records.Load(null);
        for (var i = first; i < first + count; i++)
        {
            var product = new NonPremiumProductData
            {
                id = $"Product{i}",
                rewardId = $"Reward{i}",
                cost = i,
            };
            records.AddData(product.id, product);
            var reward = new VantorCurrencyRewardData(product.rewardId, "Currency3", i, i, $"Reward {i}");
            records.AddData(reward.id, reward);
            records.AddData($"Category{i}", new StoreCategoryData { id = $"Category{i}", productIds = [product.id] });
        }

        new FlatBufferContentManager(records).SaveGlobalData(folder);
        // Each Save writes to the same file name, so the bytes have to be read before the next
        // one.
        return File.ReadAllBytes(Path.Combine(folder, "global.bytes"));
    }
}

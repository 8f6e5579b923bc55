using Tessaro.Engine;

namespace Vantor.ContentTools.Tests;

public sealed class ReferenceTests
{
    [Fact]
    public void Ids_and_names_are_offered_by_kind()
    {
        var records = new DataManager();
        records.Load(null);
        records.AddData("Rarity1", new VantorRarityData("Rarity1", "Common", null));
        records.AddData("Rarity2", new VantorRarityData("Rarity2", "Rare", null));
        records.AddData("Character1", new VantorCharacterData { id = "Character1", dataName = "Wendel" });
        VantorGuidReferenceHelper.Init(records);
        VantorGuidReferenceHelper.LoadIds<VantorRarityData>();
        VantorGuidReferenceHelper.LoadIds<VantorRarityData>();
        VantorGuidReferenceHelper.LoadIds<VantorCharacterData>();

        Assert.Equal(["Rarity1", "Rarity2"], VantorGuidReferenceHelper.GetIds([typeof(IRarityData)], []));
        Assert.Equal(["Wendel"], VantorGuidReferenceHelper.GetNames([typeof(IStaticData)], [typeof(RarityData)]));
        Assert.Empty(VantorGuidReferenceHelper.GetIds([], []));
        Assert.Equal("Rare", VantorGuidReferenceHelper.GetName("Rarity2"));
        Assert.Null(VantorGuidReferenceHelper.GetName(typeof(EpisodeData), "Episode1"));
    }

    [Fact]
    public void Every_record_of_the_real_sheets_is_offered_once_with_its_name()
    {
        using var content = new ChangedContent();
        var records = content.Run().Records;
        VantorGuidReferenceHelper.Init(records);
        VantorGuidReferenceHelper.RefreshData();

        Assert.Equal(
            records.GetAllData<IVantorStaticData>().Select(record => record.id).Order(),
            VantorGuidReferenceHelper.GetIds([typeof(object)], []).Order()
        );
        Assert.Equal(records.GetData<EpisodeData>("Episode1").dataName, VantorGuidReferenceHelper.GetName("Episode1"));
    }

    [Fact]
    public void A_class_of_two_kinds_is_left_out_with_an_error()
    {
        using var stage = new Stage(DateTime.UnixEpoch);
        var errors = new List<string>();
        stage.Logged += entry => errors.Add(entry.Text);

        var infos = VantorGuidReferenceHelper.LoadEntitiesInfo(typeof(ReferenceTests).Assembly);

        Assert.Equal([new ReferenceableInfo(typeof(IRarityData), typeof(RarityAsset))], infos);
        Assert.Contains("has 2 Entity Attributes", Assert.Single(errors));
    }

    [Fact]
    public void Two_versions_are_paired_and_compared()
    {
        var set = new EquatableSet<string>(
            new Dictionary<string, string> { ["a"] = "1", ["b"] = "2" },
            new Dictionary<string, string> { ["b"] = "2", ["c"] = "3" }
        );
        var seen = new List<string>();

        set.CompareAll((id, left, right) => seen.Add($"{id}: {left}-{right}"), (id, item) => seen.Add($"{id} = {item}"));
        Assert.Equal(["a: 1-", "b = 2", "c: -3"], seen);

        set.RemoveSame();
        Assert.Equal(2, set.Count);
        Assert.False(set.Add("a", "9", "9"));
        Assert.Throws<NullReferenceException>(() => set.Compare("b", null, null));
    }

    [GuidReferenceable(typeof(IRarityData))]
    private sealed class RarityAsset;

    [GuidReferenceable(typeof(IRarityData))]
    [GuidReferenceable(typeof(ICharacterData))]
    private sealed class ConfusedAsset;
}

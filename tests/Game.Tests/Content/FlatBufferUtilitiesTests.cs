using Google.FlatBuffers;

namespace Vantor.Tests;

public class FlatBufferUtilitiesTests
{
    [Fact]
    public void Records_come_back_from_a_file_and_the_first_of_an_id_stays()
    {
        var builder = new FlatBufferBuilder(64);
        var rarities = FlatBufferUtilities.SaveDataProviders<
            RarityProvider,
            VantorRarityData,
            RarityDataBuffer?,
            Offset<RarityDataBuffer>
        >([new("Common", "first", ""), new("Rare", "other", ""), new("Common", "second", "")], builder);
        var vector = GlobalDataCollectionBuffer.CreateRarityDatasVector(builder, rarities);
        builder.Finish(GlobalDataCollectionBuffer.CreateGlobalDataCollectionBuffer(builder, vector).Value);
        var file = GlobalDataCollectionBuffer.GetRootAsGlobalDataCollectionBuffer(new ByteBuffer(builder.SizedByteArray()));

        var records = new DataManager();
        records.Load(null);
        FlatBufferUtilities.LoadDataProviderCollection<
            RarityProvider,
            VantorRarityData,
            RarityDataBuffer?,
            Offset<RarityDataBuffer>
        >(file.RarityDatasLength, file.RarityDatas, records);

        Assert.Equal(["first", "other"], records.GetAllData<VantorRarityData>().Select(rarity => rarity.dataName));
    }

    /// <summary>As it is generated from the marks of the record.</summary>
    private sealed class RarityProvider(FlatBufferBuilder? _builder)
        : IDataProvider<VantorRarityData, RarityDataBuffer?, Offset<RarityDataBuffer>>
    {
        public RarityProvider()
            : this(null) { }

        public VantorRarityData ReadData(RarityDataBuffer? data) =>
            new(data!.Value.Id, data.Value.DataName, data.Value.AssetName);

        public Offset<RarityDataBuffer> WriteData(VantorRarityData data) =>
            RarityDataBuffer.CreateRarityDataBuffer(
                _builder,
                idOffset: _builder!.CreateString(data.id),
                dataNameOffset: _builder.CreateString(data.dataName),
                assetNameOffset: _builder.CreateString(data.assetName)
            );
    }
}

/*
 * Writes three rarities into a global data file with FlatBufferUtilities and loads them back into
 * a DataManager, to show that the records survive the trip and that a repeated id doesn't replace
 * the earlier record.
 */
using Google.FlatBuffers;

namespace Vantor.Tests;

public class FlatBufferUtilitiesTests
{
    [Fact]
    public void Records_come_back_from_a_file_and_the_first_of_an_id_stays()
    {
        var builder = new FlatBufferBuilder(64);
        var rarities = FlatBufferUtilities.SaveDataProviders<
            VantorRarityFlatBufferDataProvider,
            VantorRarityData,
            RarityDataBuffer?,
            Offset<RarityDataBuffer>
        >([new("Common", "first", ""), new("Rare", "other", ""), new("Common", "second", "")], builder);
        // The vector has to be complete before the table that holds it is begun, as a
        // FlatBufferBuilder can't nest one in the other.
        var vector = GlobalDataCollectionBuffer.CreateRarityDatasVector(builder, rarities);
        builder.Finish(GlobalDataCollectionBuffer.CreateGlobalDataCollectionBuffer(builder, vector).Value);
        var file = GlobalDataCollectionBuffer.GetRootAsGlobalDataCollectionBuffer(new ByteBuffer(builder.SizedByteArray()));

        var records = new DataManager();
        records.Load(null);
        FlatBufferUtilities.LoadDataProviderCollection<
            VantorRarityFlatBufferDataProvider,
            VantorRarityData,
            RarityDataBuffer?,
            Offset<RarityDataBuffer>
        >(file.RarityDatasLength, file.RarityDatas, records);

        // "second" has the id Common, which "first" already holds, so two of three records remain.
        Assert.Equal(["first", "other"], records.GetAllData<VantorRarityData>().Select(rarity => rarity.dataName));
    }
}

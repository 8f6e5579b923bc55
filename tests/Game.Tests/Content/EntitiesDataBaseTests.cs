using Tessaro.Engine;

namespace Vantor.Tests;

public class EntitiesDataBaseTests
{
    [Fact]
    public void Authored_records_are_found_by_type_unless_they_are_switched_off()
    {
        using var stage = new Stage(new DateTime(2030, 1, 1));
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        library.Add("Alley.xml", "<Object/>");
        library.Add(
            "Scenes.xml",
            """
            <records>
              <PlotpointSceneData name="alley" sceneAssetRef="Alley"/>
              <PlotpointSceneData name="moon" sceneAssetRef="Alley" isActive="false"/>
              <CorralConditionSetData name="Episode1CorralConditionSet"/>
            </records>
            """
        );
        var records = new DataManager();
        records.Load(null);

        new EntitiesDataBase(library.Bundles).Load(records, new ViewDataManager());

        Assert.Equal("alley", Assert.Single(records.GetAllData<PlotpointSceneData>()).id);
        Assert.NotNull(records.GetData<PlotpointSceneData>("alley").sceneAssetRef);
        Assert.True(records.HasData<CorralConditionSetData>("Episode1CorralConditionSet"));
    }
}

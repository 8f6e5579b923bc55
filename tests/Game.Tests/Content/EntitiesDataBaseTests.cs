/*
 * Checks records that are written as XML in asset bundles. EntitiesDataBase files them in a
 * DataManager, leaving out those with isActive="false", while other tests take the assets straight
 * from the bundles and give them new ids with ResetId. Each test builds its own stage, whose
 * AssetLibrary has the game's assets registered before any XML is added.
 */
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
        // The scenes below refer to this file by its name without the extension; the test later
        // checks that the reference was resolved.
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

        // Single also proves that "moon", which is switched off, was left out.
        Assert.Equal("alley", Assert.Single(records.GetAllData<PlotpointSceneData>()).id);
        Assert.NotNull(records.GetData<PlotpointSceneData>("alley").sceneAssetRef);
        Assert.True(records.HasData<CorralConditionSetData>("Episode1CorralConditionSet"));
    }

    [Fact]
    public void A_story_can_be_written_in_a_bundle_and_wins_over_the_content_files()
    {
        using var stage = new Stage(new DateTime(2030, 1, 1));
        // Only some attributes are given, so that the test also shows what the others become. The
        // list in sequenceIds is split at the comma and its blanks are trimmed.
        var library = Library(
            stage,
            """
            <PlotpointSequenceControllerData name="on" sequenceIds="claimed, other"/>
            <PlotpointSequenceControllerData name="off" isActive="false"/>
            <GoalClaimedPlotpointSequenceData name="claimed" goalIndex="2" frameDataIds="frame"/>
            <VantorFrameData name="frame">
              <speechBubbleData active="true"/>
              <actorDataAssets characterId="Wendel"><renderSettings slotIndex="3" pose="work"/></actorDataAssets>
              <plotpointActionRefs path="Shake"/>
            </VantorFrameData>
            """
        );
        var records = new DataManager();
        records.Load(null);

        new EntitiesDataBase(library.Bundles).Load(records, new ViewDataManager());
        // Comes after the bundles on purpose: the first record of an id stays, so this empty one
        // must not replace the authored "on".
        records.AddData("on", new PlotpointSequenceControllerData { id = "on" });

        Assert.Equal(["claimed", "other"], Assert.Single(records.GetAllData<PlotpointSequenceControllerData>()).sequenceIds);
        Assert.Equal(
            2,
            Assert.IsType<GoalClaimedPlotpointSequenceData>(records.GetData<IPlotpointSequenceData>("claimed")).goalIndex
        );
        var frame = records.GetData<VantorFrameData>("frame");
        // The bubble names no text of its own, so its id is made from the frame's name: "frame"
        // gives "frame.text".
        Assert.Equal((true, "frame.text"), (frame.speechBubbleData.active, frame.speechBubbleData.GetTextLocId()));
        // Attributes that were left out come back as 0, false or an empty string, never as null.
        Assert.Equal(new("Wendel", new(3, 0, false, false, "work", "", "", "")), Assert.Single(frame.actorDataAssets));
        Assert.Equal(new("", "Shake"), Assert.Single(frame.plotpointActionRefs));
    }

    [Fact]
    public void Every_kind_of_record_can_be_written_in_a_bundle_and_reset()
    {
        using var stage = new Stage(new DateTime(2030, 1, 1));
        // Collects every concrete record class by reflection, so a new class must be writable in
        // XML or this test fails. The DataAsset classes are left out because they are the wrappers
        // around records, not records themselves.
        var kinds = typeof(DataAssets)
            .Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(IStaticData)) && !type.IsAbstract && !type.IsSubclassOf(typeof(DataAsset)))
            .Select(type => type.Name)
            .Where(name => name != nameof(BundleRewardItem))
            .Order()
            .ToArray();
        // The class name serves as element name and as id, which lets the loaded ids be compared
        // with the list of kinds directly.
        var library = Library(stage, string.Concat(kinds.Select(kind => $"""<{kind} name="{kind}"/>""")));

        // The cast throws for an asset that has no id to reset, so that fails the test too.
        var assets = library.Bundles.SelectMany(bundle => bundle.LoadAll<DataAsset>()).Cast<IGuidReferenceableAsset>().ToArray();

        Assert.Equal(kinds, assets.Select(asset => asset.id).Order());
        Assert.All(assets, asset => asset.ResetId());
    }

    [Fact]
    public void A_reset_offer_has_a_new_id_and_is_the_same_otherwise()
    {
        using var stage = new Stage(new DateTime(2030, 1, 1));
        var asset = Library(stage, """<NonPremiumOfferData name="deal" cost="5" duration="60" rewardId="Crate"/>""")
            .Find<GenericDataAsset<NonPremiumOfferData, IProductData>>("deal")!;

        asset.ResetId();

        // Read from the asset after the reset, so the checks hold whether ResetId changes the
        // record or puts another in its place.
        var offer = (NonPremiumOfferData)asset.data;
        Assert.NotEqual("deal", offer.id);
        Assert.Equal((5, 60, "Crate"), (offer.cost, offer.duration, offer.rewardId));
    }

    [Fact]
    public void A_reset_social_page_can_be_rewarded_anew()
    {
        using var stage = new Stage(new DateTime(2030, 1, 1));
        // Social pages have an asset class of their own instead of the generic one, so their reset
        // is tested separately.
        var page = Library(stage, """<SocialRewardData name="page" url="https://example.org" rewardId="Eggs"/>""")
            .Find<SocialRewardData.DataAsset>("page")!;

        page.ResetId();

        Assert.NotEqual("page", page.data.id);
        Assert.Equal(("https://example.org", "Eggs"), (page.data.url, page.data.rewardId));
    }

    /// <summary>
    /// The library belongs to the stage, so the caller has to keep the stage alive while using it.
    /// </summary>
    private static AssetLibrary Library(Stage stage, string records)
    {
        var library = stage.Get<AssetLibrary>();
        GameAssets.Register(library);
        library.Add("Records.xml", $"<records>{records}</records>");
        return library;
    }
}

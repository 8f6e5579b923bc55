/*
 * Asks which episodes and characters a list of contents contains. Characters are found through
 * scheme records, so that question needs a manager with a DataManager, while the one for episodes
 * is static.
 */
namespace Vantor.Tests;

public class ContentQueryTests
{
    [Fact]
    public void A_content_contains_its_episodes_and_the_characters_of_their_schemes()
    {
        var game = new TestSeason();
        var contents = game.Records.GetAllData<VantorContentData>();
        var manager = new FlatBufferContentManager(game.Records);
        // The empty id comes first, so the search has to get past it to reach Wendel.
        game.Records.GetData<VantorSchemeData>(TestSeason.Bikes).associatedCharacterIds = ["", "Wendel"];

        Assert.True(FlatBufferContentManager.DoesContentContainEpisodeData(contents, "Episode2"));
        Assert.False(FlatBufferContentManager.DoesContentContainEpisodeData(contents, "Episode3"));
        Assert.True(manager.DoesContentContainCharacterData(contents, new CharacterData { id = "Wendel" }));
        Assert.False(manager.DoesContentContainCharacterData(contents, new CharacterData { id = "Helmo" }));
    }
}

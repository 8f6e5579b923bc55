using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class EmbeddedUpdateableSourceTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("source-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void It_takes_the_given_version_also_after_a_newer_one_and_refuses_what_is_none()
    {
        using var stage = new Stage(DateTime.UnixEpoch);
        stage.Set(new DataFolders(folder));
        var source = new EmbeddedUpdateableSource { name = "Remote", prodAssetsEndpoint = TestHost.Address };

        source.Initialize("2.0");
        source.Initialize("1.2.3");

        Assert.Equal($"{TestHost.Address}AssetBundles/Android/1.2.3/Remote/", source.pathToBundles);
        Assert.Throws<FormatException>(() => source.Initialize("../1"));
    }
}

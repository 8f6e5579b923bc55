namespace Vantor;

public class VantorContent
{
    public Episode? currentEpisode => null;
    public ISeason? currentSeason => null;
    public IContentData contentData => null!;
}
public class Episode { public ISeasonData seasonData=null!;}

namespace Vantor.ContentTools;

public class VantorCSVDataTreeProviderMap : InstanceStringMap<IStaticDataProvider<IStaticData>>
{
    public VantorCSVDataTreeProviderMap() => Register("VantorSchemeData", new VantorSchemeCSVTreeDataProvider());
}

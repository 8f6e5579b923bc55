namespace Vantor;

[DataProviderGenerator]
public struct GachaSlot(GachaItem[] gachaItems)
{
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public GachaItem[] gachaItems = gachaItems;
}

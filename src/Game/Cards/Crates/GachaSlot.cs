namespace Vantor;

public struct GachaSlot(GachaItem[] gachaItems)
{
    public GachaItem[] gachaItems = gachaItems;
}

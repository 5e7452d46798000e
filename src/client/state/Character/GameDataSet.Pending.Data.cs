namespace yxMobile;

public sealed partial class GameDataSet
{
    public int[] getItemEquipSlotTable(bool isDressup, bool isSetup, bool isFace) => NotBuilt.Yet<int[]>();
}

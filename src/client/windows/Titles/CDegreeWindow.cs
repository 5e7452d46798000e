namespace yxMobile;

/// <summary>The titles of the character.</summary>
public sealed partial class CDegreeWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_DEGREE_WINDOW, "DegreeWindow")
{
    public void cleanup() => NotBuilt.Yet();

    public void recvDegreeChangeFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvDegreeListFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvDegreeNewDataFromByte(byte[] bytes, int length) => NotBuilt.Yet();
}

/*
 * Takes the server's mission variables out of a message and keeps them in one store for later
 * queries. A variable is found by its type and index, with numbers and texts set and asked for
 * through separate methods. A message carries one type for all its entries, first the numbers and
 * then the texts.
 */
namespace yxMobile;

/// <summary>The variables of the running mission.</summary>
public sealed partial class GameDataSet
{
    private readonly MissionActiveVariableData m_missionActiveVariableData = new();

    /// <summary>Values that are not sent stay as they are.</summary>
    public void renewMissionActiveVariableDataFromByte(byte[] bytes, int length)
    {
        if (length <= 0)
        {
            return;
        }
        var body = new BinaryAdapter(bytes, 0, length);
        int type = body.readInt32();
        // Both lists are read before anything is stored, so a message whose second list cannot be
        // read changes no numbers either. The texts follow directly after the numbers, so the
        // order of the two reads must stay.
        if (body.ReadList(body.readInt32(), static b => (b.readInt32(), b.readInt32())) is not { } numbers
            || body.ReadList(body.readInt32(), static b => (b.readInt32(), b.readString16S())) is not { } texts)
        {
            return;
        }
        // With type 2 and the pair (3, 70), variable 3 of type 2 becomes 70.
        foreach ((int index, int value) in numbers)
        {
            m_missionActiveVariableData.setVariableData_Int(type, index, value);
        }
        foreach ((int index, string value) in texts)
        {
            m_missionActiveVariableData.setVariableData_Str(type, index, value);
        }
    }

    public bool isMissionActiveVariableData_Int(int type, int index) => m_missionActiveVariableData.isVariableData_Int(type, index);

    public bool isMissionActiveVariableData_Str(int type, int index) => m_missionActiveVariableData.isVariableData_Str(type, index);

    [Spare]
    public int getMissionActiveVariableData_Int(int type, int index) => m_missionActiveVariableData.getVariableData_Int(type, index);

    public string getMissionActiveVariableData_Str(int type, int index) => m_missionActiveVariableData.getVariableData_Str(type, index);
}

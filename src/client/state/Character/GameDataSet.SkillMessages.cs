/*
 * Gathers the entry points for skill, buff and burst energy data, which arrives either as a byte
 * array with its length or as a BinaryAdapter. The bodies consist of a call to NotBuilt.Yet: they
 * read no argument and write no field themselves. The state that belongs to this data, such as
 * m_skillListAll and m_elementalCharge, is declared with the other skill fields of the class and
 * is reset when a character is chosen.
 */
namespace yxMobile;

/// <summary>What the server tells of skills and effects.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Energy gathers beyond one full gauge.</summary>
    public bool isEnableBurstSkill() => NotBuilt.Yet<bool>();

    public void recvAutoSkillResultFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void recvReinforceSkillInfoNotify(BinaryAdapter body) => NotBuilt.Yet();

    public void recvSkillGroupFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewBuffDetailsCommandResultBuffListFromByte3(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewBuffDetailsCommandResultFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewClassDefaultSkillListFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewElementalChargeFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewElementalChargeFromByte2(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewPassiveSkillListFromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewSkillList3FromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewSkillList4FromByte(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewSkillStatusFromByte2(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewSuccessionSkillListFromByte3(byte[] bytes, int length) => NotBuilt.Yet();

    public void renewSuccessionSkillListNotifyFromByte(byte[] bytes, int length) => NotBuilt.Yet();
}

/*
 * Decodes the server's messages on automatic equipment: offers go one by one into
 * m_autoEquipInfoList, while the command and save results reach m_autoEquipDialog as booleans.
 */
namespace yxMobile;

/// <summary>The server offers better equipment, and tells whether it was put on.</summary>
public sealed partial class GameDataSet
{
    public void recvAutoEquipInfoFromByte(byte[] bytes, int length)
    {
        // With the option off the message is dropped unread, so the list stays as it was.
        if (length < 1 || !Options.isAutoEquipEnable())
        {
            return;
        }
        var body = new BinaryAdapter(bytes, start: 0, length);
        for (int left = body.readInt16(); left > 0; left--)
        {
            // Arguments are evaluated as written, so their order is the order of the fields in the
            // message.
            var offer = new AutoEquipInfoList.AutoEquipInfo(
                itemId: body.readInt64(),
                slotNo_equipPointBit: body.readInt32(),
                point100: body.readInt32(),
                oldWeaponDamage: body.readInt32(),
                oldArmorDef: body.readInt32(),
                newWeaponDamage: body.readInt32(),
                newArmorDef: body.readInt32(),
                itemName: body.readStringS(),
                flags: body.readInt8());
            // Below 0 the reads ran past length: this offer is dropped, earlier ones stay. Exactly
            // 0 is a complete last offer.
            if (body.leftSize() < 0)
            {
                return;
            }
            m_autoEquipInfoList.addInfo(offer, reregistTop: false);
        }
    }

    public void recvItemAutoEquipCommandResultFromByte(byte[] bytes, int length)
    {
        if (length > 0)
        {
            // Any first byte but 0 counts as true.
            m_autoEquipDialog.noticeItemAutoEquipCommandResult(bytes[0] != 0);
        }
    }

    public void recvItemAutoEquipSaveResultFromByte(byte[] bytes, int length)
    {
        if (length > 0)
        {
            m_autoEquipDialog.noticeItemAutoEquipSaveResult(bytes[0] != 0);
        }
    }
}

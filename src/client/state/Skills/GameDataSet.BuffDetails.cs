/*
 * Decodes buff messages and hands the results to the buff details window, keeping nothing itself.
 * A list message is read completely into account buffs and normal buffs before the window is
 * touched. The window is then cleared, filled by index and updated, in that order.
 */
namespace yxMobile;

/// <summary>What the server tells the window that lists the character's buffs.</summary>
public sealed partial class GameDataSet
{
    public void renewBuffDetailsCommandResultFromByte(byte[] bytes, int length)
    {
        // An empty message carries no result, so the window isn't told.
        if (length > 0)
        {
            m_buffDetailsWindow.recvCommandResult(new BinaryAdapter(bytes, 0, length).readInt32());
        }
    }

    public void renewBuffDetailsCommandResultBuffListFromByte3(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        // Both counts come before the first list, so they must be read before any buff.
        int accountCount = body.readInt16s();
        int normalCount = body.readInt16s();
        // If either list comes back null, the window keeps what it showed. The account list must
        // be read first, since the normal one begins where it ends.
        if (body.ReadList(accountCount, ReadBuff) is not { } ofAccount || body.ReadList(normalCount, ReadBuff) is not { } normal)
        {
            return;
        }
        m_buffDetailsWindow.clearBuffList(normal.Length);
        foreach ((int index, BuffDetail buff) in ofAccount.Index())
        {
            m_buffDetailsWindow.setBuffDetail_Account(index, buff);
        }
        foreach ((int index, BuffDetail buff) in normal.Index())
        {
            m_buffDetailsWindow.setBuffDetail_Normal(index, buff);
        }
        // Comes last, once both kinds are set, so the window doesn't update from a half-filled
        // list.
        m_buffDetailsWindow.updateBuffList();
    }

    private static BuffDetail ReadBuff(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
        // Arguments are evaluated in the order written, even when named, so this order is the
        // layout of a buff in the message. Reordering them would misread the bytes.
        var buff = new BuffDetail(
            buffId: body.readInt32(),
            skillId: body.readInt32(),
            flags: body.readInt32(),
            name: body.readSz2(),
            iconIndex: body.readInt32(),
            coverSkillGroupId: body.readInt32(),
            effectInfo: body.readSz2(),
            leftMinute: body.readInt16s(),
            leftSecond: body.readInt16s(),
            leftDistance: body.readInt32(),
            timeLimit: ReadTimeLimit(body));
        chunk.end();
        return buff;
    }

    /// <summary>
    /// A year of 0 stands for no limit and gives null, and the five smaller values are then not
    /// read. With any other year, month to second follow.
    /// </summary>
    private static CBuffDetailsWindow.TimeLimit? ReadTimeLimit(BinaryAdapter body) => body.readInt16() is not 0 and var year
        ? new(year, month: body.readInt8(), day: body.readInt8(), hour: body.readInt8(), minute: body.readInt8(), second: body.readInt8())
        : null;
}

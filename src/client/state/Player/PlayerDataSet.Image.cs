/*
 * Turns status messages into field values. The three public methods differ in layout and label and
 * share TakeFrame, which applies the frame to the image that the TbxTransBuf carries from message
 * to message. It then expands the buffer, has ReadImage copy the full image into the fields, and
 * releases it. The bytes behind the frame matter too: ReadBuffs continues there once the places in
 * the image are used up. When the buffer refuses a frame, no field changes and
 * clientMyStatusRequest is called.
 */
using Wire;
using static Wire.PLS12;

namespace yxMobile;

/// <summary>The own character's status arrives as an image of fixed layout: whole at first, then as changes to it.</summary>
public sealed partial class PlayerDataSet
{
    /// <summary>Applies one frame to the image and reads all of the image into this record.</summary>
    /// <param name="bytes">The body of the message.</param>
    /// <param name="tb">Keeps the image between frames.</param>
    /// <returns>1 when the frame was taken; 0 when it was not, and the record is as before.</returns>
    /// <exception cref="InvalidDataException">The body is too short to hold the length of a frame.</exception>
    public int SetStatusTransBuf12(byte[] bytes, int bytesLength, TbxTransBuf tb, bool bOtherPlayer) =>
        TakeFrame(bytes, bytesLength, tb, StatusLayout.Layout12, "PlayerDataSet.SetStatusTransBuf12");

    public int SetStatusTransBuf11(byte[] bytes, int bytesLength, TbxTransBuf tb, bool bOtherPlayer) =>
        TakeFrame(bytes, bytesLength, tb, StatusLayout.Layout11, "PlayerDataSet.SetStatusTransBuf11");

    public int SetStatusTransBuf10(byte[] bytes, int bytesLength, TbxTransBuf tb, bool bOtherPlayer) =>
        TakeFrame(bytes, bytesLength, tb, StatusLayout.Layout10, "PlayerDataSet.SetStatusTransBuf10");

    private int TakeFrame(byte[] bytes, int length, TbxTransBuf buffer, StatusLayout layout, string label)
    {
        // The length of the frame stands before PLS_POS_TBUF_START, so a shorter body cannot even
        // be measured.
        if (length < PLS_POS_TBUF_START)
        {
            throw new InvalidDataException($"A status message of {length} bytes holds no frame.");
        }
        var body = new BinaryAdapter(bytes, start: 0, length, PLS_POS_TBUF_SIZE);
        int frameSize = body.readInt32();
        // Skipping the frame does two jobs: it proves that the frame lies within the message, and
        // it leaves body at the first byte behind it, where ReadBuffs goes on. A misfit returns
        // before the buffer is touched, so the image of earlier frames stays usable.
        if (!body.skipData(frameSize))
        {
            Log.Warning($"{label}: a frame of {frameSize} bytes does not fit its message.");
            return 0;
        }
        // An empty buffer has nothing to change, so its first frame must be a whole image and
        // counts only with RMR_UPDATE. Later frames are changes, for which any result from 0 up is
        // success.
        bool taken = buffer.gbuf_size() != 0
            ? buffer.recv_modify(bytes, PLS_POS_TBUF_START, frameSize, label) >= 0
            : buffer.recv_init(bytes, PLS_POS_TBUF_START, frameSize) == TbxTransBuf.RMR_UPDATE;
        if (!taken)
        {
            Requests.clientMyStatusRequest();
            return 0;
        }
        // The reader works on the expanded buffer, so all reading has to happen between expand_tmp
        // and release_tmp.
        buffer.expand_tmp();
        ReadImage(new StatusImageReader(buffer, layout), afterFrame: body);
        buffer.release_tmp();
        return 1;
    }

    /// <summary>
    /// Every frame leads to a full read, even when it changed a single value. With layout 10
    /// neither end block is read, so the guild, the fight side, the resistance to stone and the
    /// other values of those blocks keep what they had.
    /// </summary>
    private void ReadImage(StatusImageReader image, BinaryAdapter afterFrame)
    {
        ReadBasics(image);
        ReadProgress(image);
        ReadCombatValues(image);
        ReadPoints(image);
        ReadAccountAndRates(image);
        if (image.Layout == StatusLayout.Layout11)
        {
            ReadEndOfLayout11(image);
        }
        else if (image.Layout == StatusLayout.Layout12)
        {
            ReadEndOfLayout12(image);
        }
        ReadPotentialSkills(image);
        ReadJobLevels(image);
        ReadElementalEffects(image);
        ReadAdditionalParts(image);
        ReadBuffs(image, afterFrame);
    }

    private void ReadPotentialSkills(StatusImageReader image)
    {
        const int first = PLS_TBUF_POS_POTENTIAL_SKILL + PLS_TBUF_OFS_POTENTIALSKILL_E_TOP, size = PLS_TBUF_OFS_POTENTIALSKILL_UN_SIZE;
        int told = image.UInt16(PLS_TBUF_POS_POTENTIAL_SKILL + PLS_TBUF_OFS_POTENTIALSKILL_COMMON_NUM);
        // The number sent is capped by the bytes that remain in the image. The division rounds up,
        // so an entry that is cut short still counts: with entries of 100 bytes and 250 bytes
        // left, (250 + 99) / 100 allows 3.
        int count = Math.Min(told, (image.BytesFrom(first) + size - 1) / size);
        // No skills is stored as null, not as an empty array, so readers of the list must test for
        // it.
        m_potentialSkillDataList = count == 0 ? null : new PotentialSkillData[count];
        for (int i = 0, at = first; i < count; i++, at += size)
        {
            m_potentialSkillDataList![i] = new()
            {
                m_lineId = image.Int32(at + PLS_TBUF_OFS_POTENTIALSKILL_UN_LINE_ID),
                m_skillName = image.Text(at + PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_NAME, PLS_POTENTIAL_SKILL_NAME_LENGTH),
                m_skillExposition = image.Text(at + PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_EXPOSITION, PLS_POTENTIAL_SKILL_EXPOSITION_LENGTH),
                m_iconId = image.Int32(at + PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_ICON_ID),
                m_skillId = image.Int32(at + PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_ID),
                m_equipFlag = image.Byte(at + PLS_TBUF_OFS_POTENTIALSKILL_UN_EQUIP_FLAG),
            };
        }
    }

    private void ReadJobLevels(StatusImageReader image)
    {
        // The image tells how many classes it covers, which need not be ClassCount. The index is
        // the class number, and GetJobLevel answers 0 for a class beyond the end.
        m_jobLevel = new int[image.Byte(PLS_TBUF_POS_JOB_LEVEL_NUM)];
        for (int i = 0; i < m_jobLevel.Length; i++)
        {
            m_jobLevel[i] = image.Byte(PLS_TBUF_POS_JOB_LEVEL + i);
        }
    }

    private void ReadElementalEffects(StatusImageReader image)
    {
        // The image holds the full list each time, so the entries of the last frame have to go
        // first.
        m_elementalPowerEffect.clear();
        int count = image.Byte(PLS_TBUF_POS_ELEMENT_PW_EFT + PLS_TBUF_OFS_ELEMENT_PW_EFT_COMMON_NUM);
        for (int i = 0; i < count; i++)
        {
            int at = PLS_TBUF_POS_ELEMENT_PW_EFT + PLS_TBUF_OFS_ELEMENT_PW_EFT_E_TOP + i * PLS_TBUF_OFS_ELEMENT_PW_EFT_UN_SIZE;
            string name = image.Text(at + PLS_TBUF_OFS_ELEMENT_PW_EFT_UN_NAME, PLS_ELEMENT_PW_EFT_NAME_LENGTH);
            int rate = image.Byte(at + PLS_TBUF_OFS_ELEMENT_PW_EFT_UN_RATE);
            m_elementalPowerEffect.addData(name, rate);
        }
    }

    private void ReadAdditionalParts(StatusImageReader image)
    {
        const int block = PLS_TBUF_POS_ADD_ATTACH_ITEM;
        // Entries of layout 10 have their own size and their own places for texture and weapon
        // type. They carry no head flag and no resource name, so 0 and an empty text stand in
        // below. The size must fit the layout, or each entry after the first would be read from
        // the wrong place.
        bool oldest = image.Layout == StatusLayout.Layout10;
        int size = oldest ? PLS10.PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_SIZE : PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_SIZE;
        int textureAt = oldest ? PLS10.PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_EQUIP_DISP_TEX_ID : PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_EQUIP_DISP_TEX_ID;
        int weaponAt = oldest ? PLS10.PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_WEAPON_TYPE : PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_WEAPON_TYPE;

        m_additionalDressUpInfo.clear();
        m_additionalDressUpInfo.setLongRangeAttack(image.Byte(block + PLS_TBUF_OFS_ADD_ATTACH_ITEM_COMMON_LONG_RANGE_ATTACK) != 0);
        m_additionalDressUpInfo.setUnexpectedTwistAttack(image.Byte(block + PLS_TBUF_OFS_ADD_ATTACH_ITEM_COMMON_UNEXPECTED_TWIST_ATTACK) != 0);
        int count = image.Byte(block + PLS_TBUF_OFS_ADD_ATTACH_ITEM_COMMON_ITEM_NUM);
        for (int i = 0; i < count; i++)
        {
            int at = block + PLS_TBUF_OFS_ADD_ATTACH_ITEM_I_TOP + i * size;
            m_additionalDressUpInfo.addData(
                attachId: image.Byte(at + PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_ATTACH_ID),
                modelId: image.Int32(at + PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_EQUIP_DISP_MODEL_ID),
                headFlag: oldest ? 0 : image.Byte(at + PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_EQUIP_DISP_MODEL_HEAD_FLAG),
                textureId: image.Int32(at + textureAt),
                weaponType: image.UInt16(at + weaponAt),
                ugcResourceName: oldest ? "" : image.Text(at + PLS_TBUF_OFS_ADD_ATTACH_ITEM_UN_UGC_RESOURCE_NAME, PLS_UGC_RESOURCE_NAME_LENGTH));
        }
    }

    /// <param name="afterFrame">Holds the buffs for which the image has no room.</param>
    private void ReadBuffs(StatusImageReader image, BinaryAdapter afterFrame)
    {
        const int inImage = PLS_TBUF_OFS_BUFFDETAIL_UN_MAX, size = PLS_TBUF_OFS_BUFFDETAIL_UN_SIZE;
        int told = image.Int32(PLS_TBUF_POS_BUFFDETAIL + PLS_TBUF_OFS_BUFFDETAIL_COMMON_NUM);
        // A negative number leaves the buffs of the last frame in place, whereas 0 clears them to
        // null.
        if (told < 0)
        {
            return;
        }
        // Here the division rounds down, so an incomplete buff behind the frame is dropped. If 12
        // were told, the image had room for 10 and the rest of the message held one entry and a
        // half, count would be 11.
        int count = Math.Min(told, inImage + afterFrame.leftSize() / size);
        m_buff_detail = count == 0 ? null : new Buff_Detail[count];
        for (int i = 0; i < count; i++)
        {
            // Buffs in the image are found by position, those behind it by reading on, so the loop
            // must run upwards without gaps.
            m_buff_detail![i] = i < inImage
                ? BuffAt(image, PLS_TBUF_POS_BUFFDETAIL + PLS_TBUF_OFS_BUFFDETAIL_B_TOP + i * size)
                : NextBuff(afterFrame);
        }
    }

    private static Buff_Detail BuffAt(StatusImageReader image, int at) => new()
    {
        m_buffId = image.Int32(at + PLS_TBUF_OFS_BUFFDETAIL_UN_BUFF_ID),
        m_skillId = image.Int32(at + PLS_TBUF_OFS_BUFFDETAIL_UN_SKILL_ID),
        m_flags = image.Int32(at + PLS_TBUF_OFS_BUFFDETAIL_UN_FLAGS),
        m_iconIndex = image.UInt16(at + PLS_TBUF_OFS_BUFFDETAIL_UN_INCON_INDEX),
        m_coverSkillGroupId = image.Int32(at + PLS_TBUF_OFS_BUFFDETAIL_UN_COVER_SKILL_GROUP_ID),
        m_buffLine = image.Int32(at + PLS_TBUF_OFS_BUFFDETAIL_UN_BUFF_LINE),
    };

    /// <summary>
    /// Reads at the current place of body and moves it on, unlike BuffAt, which can be asked for
    /// any position.
    /// </summary>
    private static Buff_Detail NextBuff(BinaryAdapter body)
    {
        const int reserved = 32;
        Buff_Detail buff = ReadBuff(body);
        // A sent 65535 becomes -1 here, while BuffAt keeps it as 65535.
        buff.m_iconIndex = (short)buff.m_iconIndex; // signed here alone
        // Passes the unused bytes that close the entry; without this the next call would start
        // inside them.
        body.skipData(reserved);
        return buff;
    }
}

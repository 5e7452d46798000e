using System.Runtime.InteropServices;
using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>Takes the images in which the server tells of everybody around: the own block, a control block, a head, and a slot for each character.</summary>
public sealed partial class DrawObjectManager
{
    /// <summary>Fractions travel as whole numbers, times this.</summary>
    public const float POS_FRACTION_RATE = 10000;

    private const int ImageDataId = 1;

    /// <summary>The records of the image that is being read, each at its place in the server's list.</summary>
    private readonly List<RenewObject?> _listed = [];

    /// <summary>The last good image; later ones may bring only what has changed.</summary>
    private TbxTransBuf? m_dorTransBuf;

    /// <summary>In which order characters are created.</summary>
    private enum Urgency
    {
        Wanted, Scenery, AlwaysVisible, Other
    }

    public void renewStageObjectTransBufFromByte6(byte[] bytes, int length) => TakeImage(bytes, length, DOR6Index.Layout);

    public void renewStageObjectTransBufFromByte7(byte[] bytes, int length) => TakeImage(bytes, length, DOR7Index.Layout);

    public void renewStageObjectTransBufFromByte8(byte[] bytes, int length) => TakeImage(bytes, length, DOR8Index.Layout);

    public void renewStageObjectTransBufFromByte9(byte[] bytes, int length) => TakeImage(bytes, length, RenewLayout.Newest);

    private void TakeImage(byte[] bytes, int length, RenewLayout layout)
    {
        if (m_dorTransBuf is null)
        {
            m_dorTransBuf = new();
            m_dorTransBuf.set_data_id(ImageDataId);
        }
        TbxTransBuf image = m_dorTransBuf;
        if ((image.gbuf_size() == 0 ? image.recv_init24(bytes, 0, length) : image.recv_modify24(bytes, 0, length)) < 0)
        {
            Game.setRenewResetFlag(true);
            return;
        }
        m_enableProceedTime = true;

        image.expand_tmp();
        var own = new ImageBlock(image, 0, layout.OwnRuns);
        OwnBlockReader.Read(own, layout, Game);
        bool complete = ReadRecords(image, own.I32(DOR_OFS_MYDATA_DATA_SIZE), layout);
        image.release_tmp();
        if (!complete)
        {
            Log.Warning("An image of the world lacks characters that it counts; the characters stay as they are.");
            return;
        }

        BeginCreation();
        m_modelCache.use();
        m_modelCachePC.use();
        cleanUpObject(m_renewObject);
        updateStageObjects(m_renewObject);
    }

    /// <returns>False when a place of the list has no record; then there is no list until the next image.</returns>
    private bool ReadRecords(TbxTransBuf image, int controlAt, RenewLayout layout)
    {
        m_renewObject.Clear();
        _listed.Clear();
        Mem.RenewObject.recycle();

        var control = new ImageBlock(image, controlAt);
        int headAt = controlAt + control.I32(DOR_OFS_CONTROL_DATA_SIZE);
        var head = new ImageBlock(image, headAt);
        int firstAt = headAt + head.I32(DOR_OFS_CHARA_DATA_HEAD_SIZE);
        int slotSize = head.I32(DOR_OFS_CHARA_DATA_ONE_SIZE);
        int count = head.I32(DOR_OFS_CHARA_NUM);
        if (count <= 0)
        {
            return true;
        }

        // Only slots that begin inside the image can hold anybody.
        bool sound = firstAt >= 0 && slotSize >= layout.RecordSize;
        int slots = sound ? (int)Math.Min(head.I32(DOR_OFS_CHARA_MAX), ((long)image.gbuf_size() - firstAt + slotSize - 1) / slotSize) : 0;
        if (count > slots)
        {
            return false;
        }

        CollectionsMarshal.SetCount(_listed, count);
        long now = JavaSystem.currentTimeMillisStatic();
        for (int i = 0; i < slots; i++)
        {
            var slot = new ImageBlock(image, firstAt + i * slotSize, layout.RecordRuns);
            int place = slot.U16(DORC_OFS_LIST_IDX);
            if (slot.I32(DORC_OFS_SEQNO) == control.I32(DOR_OFS_CONTROL_SEQNO) && place < count)
            {
                RenewObject record = _listed[place] = Mem.RenewObject.alloc();
                RenewRecordReader.Read(slot, layout, record);
                record.m_serverTime = unchecked((uint)control.I32(DOR_OFS_CONTROL_SERVER_TIME));
                record.m_burstComboLeftStartTime = now;
            }
        }
        return !_listed.Contains(null);
    }

    /// <summary>Puts the records in order and says how many of them get a character.</summary>
    private void BeginCreation()
    {
        int scenery = 0;
        for (Urgency urgency = Urgency.Wanted; urgency <= Urgency.Other; urgency++)
        {
            foreach (RenewObject? record in _listed)
            {
                // The player's own character is not made here, and the id 0 marks an unused object.
                if (record!.m_Id != 0 && !IsMe(record.m_groupId, record.m_Id) && UrgencyOf(record) == urgency)
                {
                    m_renewObject.Add(record);
                    scenery += record.IsScenery ? 1 : 0;
                }
            }
        }
        m_createCharaCnt = 0;
        m_createCharaLimit = Math.Min(m_renewObject.Count, getCharaCreateMax() + scenery);
        m_lastCharaCreateTime = 0;
    }

    private Urgency UrgencyOf(RenewObject record)
    {
        PlayerDataSet status = Game.m_myStatus;
        bool wanted = record.Key == SearchCharaList.makeKey(getSelectGroupId(), getSelectCharacterId())
            || IsMe(record.m_targetGroupId, record.m_targetCharacterId)
            || (!Game.isBattleMode() && record.Key == SearchCharaList.makeKey(status.GetTrackingTargetGroupId(), status.GetTrackingTargetCharacterId()));
        return wanted ? Urgency.Wanted
            : record.IsScenery ? Urgency.Scenery
            : record.HasFlag(DrawObjectManagerObject.STATE_FLAG_ALWAYS_VISIBLE) ? Urgency.AlwaysVisible
            : Urgency.Other;
    }
}

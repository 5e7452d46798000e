namespace yxMobile;

/// <summary>A whole look in one record: face, skin, weapons and the attached model parts.</summary>
public sealed class EquipSetupDispInfo
{
    public int m_faceId;
    public Colour m_skinBaseColor, m_skinShadowColor;
    public int m_weaponTypeR = ORVPlayerCharacter.AttachItem.NoType, m_weaponTypeL = ORVPlayerCharacter.AttachItem.NoType;
    public List<AttachItem> m_attachInfoList = [];
    public bool m_longRangeAttack, m_unexpectedTwistAttack;

    /// <returns>Null when the bytes hold no record with parts.</returns>
    public static EquipSetupDispInfo? ValidFrom(byte[] bytes)
    {
        if (bytes.Length == 0)
        {
            return null;
        }
        var info = new EquipSetupDispInfo();
        info.ReadData(new BinaryAdapter(bytes, start: 0, bytes.Length));
        return info.isValid() ? info : null;
    }

    public bool isValid() => m_attachInfoList.Count > 0;

    /// <returns>A copy with parts of its own.</returns>
    public EquipSetupDispInfo Clone()
    {
        var copy = (EquipSetupDispInfo)MemberwiseClone();
        copy.m_attachInfoList = m_attachInfoList.ConvertAll(static part => part.Clone());
        return copy;
    }

    /// <summary>The parts that it reads come behind those that the record has.</summary>
    public void ReadData(BinaryAdapter adp)
    {
        adp.skipInt8();
        BinaryAdapter.ChunkBlock head = adp.chunkBlockStart();
        m_faceId = adp.readInt16();
        m_skinBaseColor = Graphics.getFloatColorOfColorABGR(adp.readInt32());
        m_skinShadowColor = Graphics.getFloatColorOfColorABGR(adp.readInt32());
        m_weaponTypeR = adp.readInt16s();
        m_weaponTypeL = adp.readInt16s();
        m_longRangeAttack = adp.readInt8() == 1;
        m_unexpectedTwistAttack = adp.readInt8() == 1;
        head.end();
        for (int left = adp.readInt16(); left > 0 && adp.leftSize() > 0; left--)
        {
            m_attachInfoList.Add(ReadPart(adp));
        }
    }

    private static AttachItem ReadPart(BinaryAdapter adp)
    {
        var part = new AttachItem();
        BinaryAdapter.ChunkBlock block = adp.chunkBlockStart();
        part.m_attachId = adp.readInt16();
        part.m_modelId = adp.readInt32();
        part.m_textureId = adp.readInt16();
        part.m_weaponType = adp.readInt16s();
        part.m_equipType = adp.readInt16();
        part.m_label = adp.readSz2();
        adp.skipInt16();
        part.m_headFlag = adp.readInt8();
        part.m_ugcResourceName = adp.readSz2();
        if (block.leftDataSize >= sizeof(int))
        {
            part.m_textureId = adp.readInt32(); // newer servers repeat it in full width
        }
        block.end();
        return part;
    }

    /// <summary>One attached model part.</summary>
    public sealed class AttachItem
    {
        public int m_attachId = -1, m_modelId = -1, m_textureId = -1;
        public int m_weaponType = ORVPlayerCharacter.AttachItem.NoType, m_equipType = -2;
        public int m_headFlag;
        public string m_label = "";

        /// <summary>Of a part that a user made; else empty.</summary>
        public string m_ugcResourceName = "";

        public AttachItem Clone() => (AttachItem)MemberwiseClone();
    }
}

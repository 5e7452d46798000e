namespace orv3DEngine;

public sealed partial class ORVPlayerCharacter
{
    /// <summary>What one slot holds, or is asked to hold.</summary>
    public class AttachItem
    {
        /// <summary>The weapon and equipment type of an empty slot.</summary>
        public const int NoType = -2;

        public int m_attachId = ATTACH_ID_NONE;

        /// <summary>-1 empties the slot.</summary>
        public int m_modelId = -1;
        public int m_headFlag;

        /// <summary>Counted from 1, with 0 for none; the face slot counts from 0.</summary>
        public int m_texId = -1;

        /// <summary>0 to 15 are weapons.</summary>
        public int m_weaponType = NoType;
        public string m_label = "";
        public int m_equipType = NoType;
        public string m_ugcResourceName = "";

        public void copyFrom(AttachItem src)
        {
            Set(src.m_attachId, src.m_modelId, src.m_headFlag, src.m_texId, src.m_weaponType, src.m_equipType, src.m_ugcResourceName);
            m_label = src.m_label;
        }

        internal void Set(int attachId, int modelId, int headFlag, int texId, int weaponType, int equipType, string? ugcResourceName)
        {
            m_attachId = attachId;
            m_modelId = modelId;
            m_headFlag = headFlag;
            m_texId = texId;
            m_weaponType = weaponType;
            m_equipType = equipType;
            m_ugcResourceName = ugcResourceName ?? "";
        }

        internal void Empty() => Set(ATTACH_ID_NONE, modelId: -1, HEADFLAG_SHOW, texId: -1, NoType, m_equipType, null);

        internal bool LooksLike(AttachItem other) =>
            m_attachId == other.m_attachId && m_modelId == other.m_modelId && m_texId == other.m_texId && m_headFlag == other.m_headFlag
            && m_ugcResourceName == (other.m_ugcResourceName ?? "");
    }
}

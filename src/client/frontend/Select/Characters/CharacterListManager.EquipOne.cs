namespace yxMobile;

public sealed partial class CharacterListManager
{
    /// <summary>Something that a character of the list wears. The order of the fields is that of the stored list.</summary>
    public sealed class EquipOne
    {
        /// <summary>The slot of the equipment.</summary>
        public int m_equipPoint;
        public int m_modelId;

        /// <summary>The place on the model.</summary>
        public int m_attachId;
        public int m_texId, m_headFlag, m_weaponType, m_equipType;

        /// <summary>Something that a player made; empty for none.</summary>
        public string m_ugcResourceName = "";

        public EquipOne()
        {
        }

        public EquipOne(int equipPoint, int attachId, int modelId, int headFlag, int texId, int weaponType, int equipType, string ugcResourceName)
        {
            (m_equipPoint, m_attachId, m_modelId, m_headFlag) = (equipPoint, attachId, modelId, headFlag);
            (m_texId, m_weaponType, m_equipType, m_ugcResourceName) = (texId, weaponType, equipType, ugcResourceName);
        }

        [Spare]
        public EquipOne clone() => (EquipOne)MemberwiseClone();
    }
}

namespace yxMobile;

public sealed partial class CharacterListManager
{
    /// <summary>One character of the list. The order of the fields is that of the stored list.</summary>
    public sealed class CharaSelOne
    {
        public int m_characterId;
        public string m_name = "", m_nameId = "";
        public int m_level, m_exp;

        /// <summary>0 a man, 1 a woman.</summary>
        public int m_sex;
        public int m_classId, m_face, m_hairType, m_hairColor;
        public Colour m_skinBaseColor, m_skinShadowColor;

        /// <summary>Null when nothing is known.</summary>
        public EquipOne[]? m_equip;

        /// <summary>Where the character was last.</summary>
        public int m_zoneId;
        public string m_zoneName = "";
        public int m_gsId, m_zoneImageId;

        // The same in challenge maps.
        public int m_zoneIdCM;
        public string m_zoneNameCM = "";
        public int m_gsIdCM, m_zoneImageIdCM;

        /// <summary>Seconds in the world.</summary>
        public int m_playSec;
        public bool m_isChallengeMap;

        /// <summary>The server wants another name first: the name here only says so, and the old one stands beside it.</summary>
        public bool m_isNeedChangeName;
        public int m_needChangeName;
        public string m_oldName = "";

        [Spare]
        public CharaSelOne clone()
        {
            var copy = (CharaSelOne)MemberwiseClone();
            copy.m_equip = m_equip is null ? null : Array.ConvertAll(m_equip, static e => e.clone());
            return copy;
        }
    }
}

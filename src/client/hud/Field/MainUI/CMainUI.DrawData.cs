namespace gameMainParts;

public sealed partial class CMainUI
{
    /// <summary>What one frame shows of the own character and the party. It is filled anew for each draw.</summary>
    public sealed class DrawData
    {
        public const int m_ptyMemberMax = 3;

        private const int NoMaximum = 100;

        public int m_myExp, m_myExpMax = NoMaximum, m_mySkillExp, m_mySkillExpMax = NoMaximum;

        /// <summary>The player has chosen a target.</summary>
        public bool m_tgtEnable;
        public int m_tgtGroupId, m_tgtCharacterId;
        public bool m_subTgtEnable;

        public bool m_ptyEnable, m_ptyLeaderMe;

        /// <summary>The chosen target is one of the members that are shown.</summary>
        public bool m_ptyIsTarget;
        public int m_ptyMemberNum;
        public readonly PartyData[] m_ptyData = new PartyData[m_ptyMemberMax];

        public void clear()
        {
            (m_myExp, m_myExpMax, m_mySkillExp, m_mySkillExpMax) = (0, NoMaximum, 0, NoMaximum);
            m_tgtEnable = m_subTgtEnable = m_ptyEnable = m_ptyLeaderMe = m_ptyIsTarget = false;
            m_tgtGroupId = m_tgtCharacterId = m_ptyMemberNum = 0;
            m_ptyData.AsSpan().Fill(new() { m_name = "", m_hpMax = NoMaximum, m_mpMax = NoMaximum });
        }

        /// <summary>One other member of the party.</summary>
        public struct PartyData
        {
            public int m_characterId, m_lv, m_jobClass;
            public string m_name;
            public int m_hp, m_hpMax, m_mp, m_mpMax;
            public bool m_isLeader, m_inZone, m_isLinkDead;

            /// <summary>The member can be the sub-target, is it, and is near enough for it.</summary>
            public bool m_isSubTargetMatch, m_isSubTarget, m_subTgtInRange;

            /// <summary>The member's own target; 0 while the member is not in view.</summary>
            public int m_targetGroupId, m_targetCharacterId;

            /// <summary>How many enemies are after the member.</summary>
            public int m_refTargetNum;

            /// <summary>1 when the member is too far away to share in rewards.</summary>
            public int m_outOfRewardRange;
        }
    }
}

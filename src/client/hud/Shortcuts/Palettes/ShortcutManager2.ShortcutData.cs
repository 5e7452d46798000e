namespace yxMobile;

public sealed partial class ShortcutManager2
{
    /// <summary>One slot of a palette. Times are milliseconds of the client's clock.</summary>
    public sealed class ShortcutData
    {
        /// <summary>One of the SHORTCUT_TYPE constants.</summary>
        public int m_type;

        /// <summary>Of the skill or the emote, or the item's source id.</summary>
        public int m_id;

        /// <summary>The line with which it cools down.</summary>
        public int m_lineId;

        /// <summary>The slot is kept for an item or emote that the character does not have now.</summary>
        public bool m_reserved;

        /// <summary>An emote has none.</summary>
        public int m_icon = NoIcon;

        /// <summary>The name is on show, and for how many seconds it has been.</summary>
        public bool m_infoDispFlag;
        public float m_infoDispTimer;

        /// <summary>The length of the recast, and when the running one began; 0 for none.</summary>
        public long m_recastTime, m_recastAnimTimer;

        /// <summary>Percent of the recast that has passed; 0 shows nothing.</summary>
        public int m_recastBar;

        public Colour m_recastBarColor = Tones.Recasts.None;

        /// <summary>When a list of cool-downs last came without the slot's line.</summary>
        public long m_useTime;

        /// <summary>It stands for the chosen potion or for the boosts, not for one item.</summary>
        public bool IsSpecialEntry => m_type == SHORTCUT_TYPE_ITEM && IsSpecialItem(m_id);

        public void Reset()
        {
            m_type = SHORTCUT_TYPE_NOP;
            m_id = m_lineId = 0;
            m_reserved = m_infoDispFlag = false;
            m_icon = NoIcon;
            m_infoDispTimer = 0;
            m_recastBarColor = Tones.Recasts.None;
            StopRecast();
        }

        public void StopRecast() => (m_recastTime, m_recastAnimTimer, m_recastBar) = (0, 0, 0);

        public void ShowName() => (m_infoDispFlag, m_infoDispTimer) = (true, 0);

        public void ProceedName(float seconds)
        {
            m_infoDispTimer += m_infoDispFlag ? seconds : 0;
            m_infoDispFlag &= m_infoDispTimer < INFO_DISP_TIME;
        }

        /// <summary>Brings the bar up to now.</summary>
        /// <returns>False when no recast runs any more.</returns>
        public bool ProceedRecast()
        {
            long passed = JavaSystem.currentTimeMillisStatic() - m_recastAnimTimer;
            if (m_recastAnimTimer == 0 || m_recastTime <= 0 || passed >= m_recastTime)
            {
                m_recastAnimTimer = 0;
                return false;
            }
            m_recastBar = (int)(100 - (m_recastTime - passed) * 100 / m_recastTime);
            return true;
        }
    }

    private sealed class PalletData
    {
        public readonly ShortcutData[] m_shortcutData = [.. Enumerable.Range(0, SHORTCUT_MAX).Select(static _ => new ShortcutData())];
    }
}

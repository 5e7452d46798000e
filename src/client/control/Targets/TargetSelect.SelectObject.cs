/*
 * Captures a character's values at construction, so stepping code can list, compare and return
 * candidates without holding the live objects. One constructor reads a world character, the other
 * the own character's status, which lets the own one head a candidate list. Choose takes only the
 * group and id from the result.
 */
namespace gameMainParts;

public sealed partial class TargetSelect
{
    /// <summary>A candidate for the selection, with what a target panel shows of it.</summary>
    public sealed class SelectObject
    {
        private const int NoEmotion = 255;

        public readonly int m_groupId, m_characterId;
        public readonly string m_name, m_platformViewId = "";
        public readonly int m_nowHP, m_maxHP, m_level;

        /// <summary>-1 for none.</summary>
        public readonly int m_smallEmotionIcon;

        public SelectObject(DrawObjectManagerObject character)
        {
            m_groupId = character.m_characterGroupId;
            m_characterId = character.m_characterId;
            m_name = character.m_name;
            m_nowHP = character.getNowHP();
            m_maxHP = character.getMaxHP();
            m_level = character.m_level;
            m_platformViewId = character.m_platformViewId;
            // An emotion that is set wins. With 255, a player who seeks a party gets that icon,
            // and everybody else gets -1.
            m_smallEmotionIcon = character.m_smallEmotionIcon != NoEmotion ? character.m_smallEmotionIcon
                : m_groupId == Players && character.m_partyState == CharacterValues.PartyStateSeeking ? CharacterValues.SeeksPartyIcon
                : -1;
        }

        /// <summary>The own character.</summary>
        public SelectObject(GameDataSet game)
        {
            m_groupId = Players;
            m_characterId = game.m_myCharacterId;
            m_name = game.m_myStatus.GetName();
            (m_nowHP, m_maxHP) = OwnHp();
            m_level = game.m_myStatus.GetLevel();
        }
    }
}

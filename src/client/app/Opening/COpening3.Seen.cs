/*
 * Keeps the ids of characters that have watched the movie in an array of slots and turns it to and
 * from a byte list in the options. loadCharacterIds fills the slots, setOpeningPlayedCharacter
 * changes them in memory only, and saveCharacterIds writes them back when m_isModify says they
 * changed. isOpeningEnable asks the slots whether the movie is due.
 */
namespace yxMobile;

/// <summary>Which characters have seen it. The list stands in the options.</summary>
public sealed partial class COpening3
{
    /// <summary>The first byte of the list; then follows each slot with four bytes.</summary>
    public const int OPENING_SAVEDATA_VERSION = 2;

    /// <summary>0 for a free slot.</summary>
    private int[] m_saveCharacterIds = new int[5];

    private bool m_isModify;
    private bool m_dataLoaded;

    public bool isOpeningPlayedCharacter(int characterId) => m_saveCharacterIds.Contains(characterId);

    public bool isOpeningEnable(int characterId) =>
        !Game.isChallengeMapMode() && (Options.isOpeningEnable() || !isOpeningPlayedCharacter(characterId));

    /// <summary>Once.</summary>
    public void loadCharacterIds(int slotMax)
    {
        // Ids in memory survive a second call; only initialize clears the flag and lets the
        // options be read again.
        if (m_dataLoaded)
        {
            return;
        }
        // The array only grows: a slotMax of 8 gives eight slots, a slotMax of 3 keeps the five.
        if (m_saveCharacterIds.Length < slotMax)
        {
            m_saveCharacterIds = new int[slotMax];
        }
        Array.Clear(m_saveCharacterIds);
        m_saveCharacterIds[0] = 1;
        // A missing or empty list, or one with another first byte, fails this pattern. The slots
        // then count as changed, so the next save writes a list in this version.
        if (Options.getOpeningPlayedCharacterIds() is not [OPENING_SAVEDATA_VERSION, ..] bytes)
        {
            (m_isModify, m_dataLoaded) = (true, true);
            return;
        }
        // Stops at the last whole slot: 21 bytes fill five slots, 20 bytes only four.
        for (int i = 0; i < m_saveCharacterIds.Length && 1 + 4 * (i + 1) <= bytes.Length; i++)
        {
            m_saveCharacterIds[i] = Util.getIntFromByte(bytes, 1 + 4 * i);
            m_dataLoaded = true;
        }
    }

    public void saveCharacterIds()
    {
        if (!m_isModify)
        {
            return;
        }
        byte[] bytes = new byte[1 + 4 * m_saveCharacterIds.Length];
        bytes[0] = OPENING_SAVEDATA_VERSION;
        for (int i = 0; i < m_saveCharacterIds.Length; i++)
        {
            Util.getByteFromInt(bytes, 1 + 4 * i, m_saveCharacterIds[i]);
        }
        Options.setOpeningPlayedCharacterId(bytes, bytes.Length);
        Options.save(false);
        m_isModify = false;
    }

    public void setOpeningPlayedCharacter(int characterId)
    {
        // Clearing first can free a slot for the new id. With no slot free, the id is not kept.
        checkExistCharacter();
        int free = Array.IndexOf(m_saveCharacterIds, 0);
        if (free >= 0 && !isOpeningPlayedCharacter(characterId))
        {
            m_saveCharacterIds[free] = characterId;
            m_isModify = true;
        }
    }

    /// <summary>Frees the slots of characters that are gone, and of those that stand there twice.</summary>
    private void checkExistCharacter()
    {
        ReadOnlySpan<int> mine = Game.m_myCharIdList is { } list ? list.AsSpan(0, Math.Clamp(Game.getMyCharacterSlotMax(), 0, list.Length)) : [];
        for (int i = 0; i < m_saveCharacterIds.Length; i++)
        {
            int id = m_saveCharacterIds[i];
            // Looks only at earlier slots, so the first of two equal ids stays: 7, 7 becomes 7, 0.
            if (id != 0 && (!mine.Contains(id) || m_saveCharacterIds.AsSpan(0, i).Contains(id)))
            {
                m_saveCharacterIds[i] = 0;
                m_isModify = true;
            }
        }
    }
}

using System.Buffers.Binary;

namespace yxMobile;

/// <summary>The characters that have seen the guidance for dress-up items. It is kept with the options, as big-endian ids.</summary>
public sealed class DisplayedDressupNaviIds
{
    private const int LeastSlots = 5;

    /// <summary>0 marks a free entry.</summary>
    private int[] m_displayedIds = new int[LeastSlots];

    private bool m_dataLoaded;

    public void initialize() => m_dataLoaded = false;

    /// <summary>Only the first call reads.</summary>
    public void loadCharacterIds(int slotMax)
    {
        if (m_dataLoaded)
        {
            return;
        }
        m_displayedIds = new int[Math.Max(m_displayedIds.Length, slotMax)];
        byte[] stored = Options.getDisplayedDressupNaviIds() ?? [];
        for (int i = 0; i < Math.Min(m_displayedIds.Length, stored.Length / sizeof(int)); i++)
        {
            m_displayedIds[i] = BinaryPrimitives.ReadInt32BigEndian(stored.AsSpan(i * sizeof(int)));
        }
        m_dataLoaded = true;
    }

    /// <summary>Until the list is read, everybody counts as having seen it.</summary>
    public bool isDisplayed(int characterId) => !m_dataLoaded || m_displayedIds.Contains(characterId);

    /// <summary>The guidance may still show for this character.</summary>
    public bool isDisplayEnable(int characterId) => !Game.isChallengeMapMode() && !isDisplayed(characterId);

    public void setCharacterIds(int characterId)
    {
        checkExistCharacter();
        if (isDisplayed(characterId))
        {
            return;
        }
        int free = Array.FindIndex(m_displayedIds, static id => !ORVMobileTypes.IsValidCharacterId(id));
        if (free >= 0)
        {
            m_displayedIds[free] = characterId;
        }
        saveCharacterIds();
    }

    /// <summary>Frees the entries of deleted characters, and those that repeat an earlier one.</summary>
    public void checkExistCharacter()
    {
        HashSet<int> unseen = [.. (Game.m_myCharIdList ?? []).Take(Game.getMyCharacterSlotMax())];
        for (int i = 0; i < m_displayedIds.Length; i++)
        {
            if (!unseen.Remove(m_displayedIds[i]))
            {
                m_displayedIds[i] = 0;
            }
        }
    }

    public void saveCharacterIds()
    {
        byte[] bytes = new byte[m_displayedIds.Length * sizeof(int)];
        for (int i = 0; i < m_displayedIds.Length; i++)
        {
            BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(i * sizeof(int)), m_displayedIds[i]);
        }
        Options.setDisplayedDressupNaviIds(bytes);
        Options.save(false);
    }
}

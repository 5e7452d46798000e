namespace yxMobile;

/// <summary>What a player shows to those who search: found characters, and the own profile.</summary>
public sealed class SearchCharResult
{
    public int CharacterID { get; set; }

    /// <summary>Follows from <see cref="HopeFlag"/>: see <see cref="CSearchCharacter.flagToState"/>.</summary>
    public int StateFlag { get; set; }

    /// <summary>What the player looks for: the HOPE bits of <see cref="CSearchCharacter"/>.</summary>
    public int HopeFlag { get; set; }

    public int Level { get; set; } = 1;

    public int Class { get; set; }

    public string Name { get; set; } = "";

    /// <summary>Tells players of the same name apart.</summary>
    public string m_NameId { get; set; } = "";

    public string m_trackingQuestName { get; set; } = "";

    /// <summary>Comes without bad words.</summary>
    public string Message
    {
        get;
        set => field = value.Length > 0 ? SwitchNativeUtil.MaskProfanityWordsInText(value) : value;
    } = "";

    public bool IsHopeFlag(int flags) => (HopeFlag & flags) != 0;

    public void clear()
    {
        (CharacterID, StateFlag, HopeFlag, Level, Class) = (0, 0, 0, 1, 0);
        Name = m_NameId = m_trackingQuestName = Message = "";
    }
}

namespace yxMobile;

/// <summary>Numbers of the music, and what every zone needs.</summary>
public static class SoundData
{
    public const int MUSIC_GAMEMAIN_NORMAL = 0;
    public const int MUSIC_DISCONNECT = 0;
    public const int MUSIC_ERRMESSAGE = 0;
    public const int MUSIC_BOOTUP = 1;
    public const int MUSIC_TITLE = 1;
    public const int MUSIC_CHARASEL = 2;
    public const int MUSIC_GAMEMAIN_ONBATTLE1 = 3;
    public const int MUSIC_GAMEMAIN_ONBATTLE2 = 4;
    public const int MUSIC_GAMEMAIN_ONBATTLE3 = 5;

    /// <summary>Comes with a zone, or not at all.</summary>
    public const int MUSIC_GAMEMAIN_EX_BATTLE = 6;

    public const int MUSIC_GAMEMAIN_SE_JINGLE1 = 7;
    public const int MUSIC_GAMEMAIN_SE_JINGLE2 = 8;
    public const int MUSIC_GAMEMAIN_ONBATTLE7 = 9;
    public const int MUSIC_GAMEMAIN_ONBATTLE8 = 10;
    public const int MUSIC_GAMEMAIN_ONBATTLE_VINDARA1 = 11;
    public const int MUSIC_GAMEMAIN_ONBATTLE_VINDARA2 = 12;
    public const int MUSIC_GAMEMAIN_ONBATTLE_VINDARA3 = 13;
    public const int MUSIC_GAMEMAIN_FIELD_VINDARA1 = 14;
    public const int MUSIC_GAMEMAIN_FIELD_VINDARA2 = 15;
    public const int MUSIC_GAMEMAIN_ONBATTLE9 = 16;
    public const int MUSIC_GAMEMAIN_ONBATTLE_VINDARA4 = 17;
    public const int MUSIC_GAMEMAIN_ONBATTLE5 = 18;
    public const int MUSIC_GAMEMAIN_ONBATTLE6 = 19;

    /// <summary>A creature whose fight has no music of its own.</summary>
    public const int COMMAND_DIRECT_NO_BATTLE_BGM = 10;

    /// <summary>From this value on a creature names its music in <see cref="m_directBattleBgmTable"/>.</summary>
    public const int BEGIN_COMMAND_DIRECT_BATTLE_BGM = 11;

    /// <summary>By music number: the built-in clip below "Sounds/", and the package that the servers have of it.</summary>
    public static readonly string[] m_musicTable =
    [
        "SN000010", "ME000030", "ME000010", "BA000010", "BA000020", "BA000030", "", "SJ000010", "SJ000020", "BA000070",
        "BA000080", "BA000300", "BA000310", "BA000320", "SN000300", "SN000310", "BA000330", "BA000340", "BA000050", "BA000060",
    ];

    /// <summary>Packages that must be there before a zone opens.</summary>
    public static readonly string[] CommonSounds =
    [
        "BA000010", "BA000020", "BA000030", "ME000010", "SE000010", "SE000020", "SE000030", "SJ000010", "SJ000020", "SN000010", "BA000070",
        "BA000080", "BA000300", "BA000310", "BA000320", "SN000300", "SN000310", "BA000330", "BA000340", "BA000050", "BA000060",
    ];

    public static readonly int[] m_directBattleBgmTable = [3, 4, 5, 18, 19, 9, 10, 11, 12, 13, 16, 17];

    /// <summary>Music of a field or a town, which other music interrupts.</summary>
    public static bool IsOfPlace(int music) => music is MUSIC_GAMEMAIN_NORMAL or MUSIC_GAMEMAIN_FIELD_VINDARA1 or MUSIC_GAMEMAIN_FIELD_VINDARA2;
}

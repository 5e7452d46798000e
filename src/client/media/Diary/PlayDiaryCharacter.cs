namespace yxMobile;

/// <summary>Somebody whom the player met today.</summary>
[Spare]
public sealed class PlayDiaryCharacter
{
    public const int TYPE_PARTY = 1, TYPE_HELP = 2, TYPE_PASSED = 3, TYPE_GIFT_REF = 4;

    private const int ConnectPlatform = 4;

    public string m_name = "", m_avatarImageURL = "", m_mypageURL = "", m_nickname = "";
    public int m_level, m_class;

    /// <summary>One of the TYPE constants.</summary>
    public int m_type;
    public int m_platformType = ConnectPlatform;

    /// <summary>A member of the operator's own platform, which has a page for each member.</summary>
    public bool isSns => BootOption.isAppPlatformTypeZQ() && m_platformType == 1;

    public void cleanup()
    {
        m_name = m_avatarImageURL = m_mypageURL = m_nickname = "";
        (m_level, m_class, m_type, m_platformType) = (0, 0, 0, ConnectPlatform);
    }

    public string getName() => m_name;

    public int getLevel() => m_level;

    public int getCharaClass() => m_class;

    public int getType() => m_type;

    public int getPlatformType() => m_platformType;

    public string getAvatarImageURL() => m_avatarImageURL;

    public string getMypageURL() => m_mypageURL;

    public string getNickname() => m_nickname;
}

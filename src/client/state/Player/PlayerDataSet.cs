namespace yxMobile;

/// <summary>The status of one character as the server reports it: the own one, a party member or an inspected player. Main thread.</summary>
public sealed partial class PlayerDataSet
{
    public int m_nCharacterID;

    /// <summary>The name as sent; <see cref="GetName"/> gives the form to show.</summary>
    public string m_stName = "";
    private string m_swName = "";

    /// <summary>The short public id that tells equal names apart.</summary>
    public string m_nameId = "";
    public int m_clType;
    private int m_appPlatformType;
    public string m_platformViewId = "", m_platformAccountId = "";
    public int m_userBlockStatus, m_userRankId, m_nftUserBanInfoBanTypeFlags;
    public bool m_isLinkDead;

    // The player's profile at the portal
    public string m_stMyPageNickname = "";
    private string m_stMyPageComment = "", m_stMyPageSex = "";
    public string m_stMyPageAvatarImgUrl = "", m_stMyPageMypageUrl = "";

    /// <summary>The title that the character wears.</summary>
    public string m_designationName = "";
    public string m_playerComment = "";

    /// <summary>The character's connection is lost.</summary>
    public bool isLinkDead
    {
        get => m_isLinkDead;
        set => m_isLinkDead = value;
    }

    public void SetName(string name)
    {
        if (name != m_stName)
        {
            m_stName = name;
            m_swName = "";
        }
    }

    /// <summary>The name with the platform's word filter applied.</summary>
    public string GetName()
    {
        if (m_stName.Length == 0)
        {
            return "";
        }
        if (m_swName.Length == 0)
        {
            m_swName = SwitchNativeUtil.MaskProfanityWordsInText(m_stName);
        }
        return m_swName;
    }

    public void SetCharacterID(int id) => m_nCharacterID = id;

    public int GetCharacterID() => m_nCharacterID;

    public void SetAppPlatformType(int type) => m_appPlatformType = type;

    public int userRankId => m_userRankId;

    public bool isAppPlatformTypeZQ() => m_appPlatformType == 1;

    public bool isUserBlocked() => m_userBlockStatus == 1;

    public void setUserBlocked(bool blocked) => m_userBlockStatus = blocked ? 1 : 0;

    public void SetPlatformAccountInfo(string viewId, string accountId) => (m_platformViewId, m_platformAccountId) = (viewId, accountId);

    public void SetNameId(string nameId) => m_nameId = nameId;

    public string GetNameId() => m_nameId;

    public string GetPlatformViewId() => m_platformViewId;

    public string GetPlatformAccountId() => m_platformAccountId;

    public string GetMyPageNickname() => m_stMyPageNickname;

    public string GetMyPageAvatarImgUrl() => m_stMyPageAvatarImgUrl;

    public string GetDesignationName() => m_designationName;

    public string GetPlayerComment() => m_playerComment;
}

using System.Globalization;

namespace yxMobile;

/// <summary>The tabs, and which tab and child are current. An id is a message type.</summary>
public sealed partial class CMessageWindow
{
    private readonly List<TabData> m_tabs = [];
    private int m_currentTabMsgType;

    /// <summary>Throws all lines away. A player who may not chat gets no chat tabs.</summary>
    public bool initialize()
    {
        m_tabs.Clear();
        addTab(MESSAGETYPE_ALL, useKeys: false);
        if (Game.isEnableChat() || Game.isTokken())
        {
            addTab(MESSAGETYPE_NEAR, useKeys: false);
            addTab(MESSAGETYPE_PARTY, useKeys: false);
            addTab(MESSAGETYPE_PUBLIC, useKeys: false);
            addTab(MESSAGETYPE_TELL, useKeys: true);
            addTab(MESSAGETYPE_GUILD, useKeys: true);
            addTab(MESSAGETYPE_CHANNEL, useKeys: true);
        }
        addTab(MESSAGETYPE_SYSTEM, useKeys: false);
        addTab(MESSAGETYPE_BATTLE, useKeys: false);
        m_currentTabMsgType = MESSAGETYPE_ALL;
        return true;
    }

    public bool addTab(int id, bool useKeys)
    {
        m_tabs.Add(new(id, useKeys));
        m_currentTabMsgType = id;
        return true;
    }

    public TabData? getTab(int id)
    {
        foreach (TabData tab in m_tabs)
        {
            if (tab.m_id == id)
            {
                return tab;
            }
        }
        return null;
    }

    [Spare]
    public TabData? getCurrentTab() => getTab(m_currentTabMsgType);

    [Spare]
    public TabData? getTabFromIndex(int idx) => m_tabs.ElementAtOrDefault(idx);

    public bool isEnableChannel(int id) => getTab(id) is not null;

    /// <returns>False, and nothing changes, without such a tab.</returns>
    public bool setCurrentTabFromChannel(int id)
    {
        if (!isEnableChannel(id))
        {
            return false;
        }
        m_currentTabMsgType = id;
        return true;
    }

    public int getCurrentTabId() => m_currentTabMsgType;

    public int getCurrentTabMessageType() => m_currentTabMsgType;

    public string? getCurrentTabChildKey() => getTabChildKeyFromChannel(m_currentTabMsgType);

    public string? getCurrentTabChildName() => getTabChildNameFromChannel(m_currentTabMsgType);

    [Spare]
    public string getCurrentTabChildParam2() => getCurrentTab()?.getCurrentChildParam2() ?? "";

    public string? getTabChildKeyFromChannel(int id) => getTab(id)?.getCurrentChildKey();

    public string? getTabChildNameFromChannel(int id) => getTab(id)?.getCurrentChildName();

    /// <returns>Null when there is no child with a key.</returns>
    public List<KeyData>? getChildKeyDataListFromChannel(int id) => getTab(id)?.getKeyDataList();

    [Spare]
    public List<KeyData>? getCurrentTabChildKeyDataList() => getChildKeyDataListFromChannel(m_currentTabMsgType);

    public void changeTellCharacterCurrentId(int characterId) =>
        getTab(MESSAGETYPE_TELL)?.setCurrentChildKey(characterId < 1 ? null : KeyOf(characterId));

    public void changeGuildCurrentId(string guildId) => getTab(MESSAGETYPE_GUILD)?.setCurrentChildKey(guildId);

    public void changeChannelCurrentId(int channelId) => getTab(MESSAGETYPE_CHANNEL)?.setCurrentChildKey(channelId < 0 ? null : KeyOf(channelId));

    /// <summary>Makes the child of a partner before any line.</summary>
    public bool useTellTab(int characterId, string name, string nameId, string platformViewId) =>
        characterId >= 1 && getTab(MESSAGETYPE_TELL)?.getCreateChild(KeyOf(characterId), name, nameId, platformViewId) is not null;

    public bool useGuildTab(string guildId, string guildName) => getTab(MESSAGETYPE_GUILD)?.getCreateChild(guildId, guildName, "", "") is not null;

    /// <summary>The key of a partner's or a channel's child.</summary>
    public static string KeyOf(int id) => id.ToString(CultureInfo.InvariantCulture);

    /// <summary>A child as it is listed. For a partner the parameters are the name id and the platform view id.</summary>
    public sealed record KeyData(string m_key, string m_name, string m_param1, string m_param2);
}

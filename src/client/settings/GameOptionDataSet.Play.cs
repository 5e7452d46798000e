namespace yxMobile;

/// <summary>What happens by itself, and the chat.</summary>
public sealed partial class GameOptionDataSet
{
    /// <summary>Better equipment is offered.</summary>
    public bool isAutoEquipEnable() => Flag(SaveData.ID_AUTO_EQUIP_ENABLE);

    /// <summary>The supporting effect starts by itself.</summary>
    [Spare]
    public bool isAutoPepEffect() => Flag(SaveData.ID_AUTO_PEP_EFFECT);

    /// <summary>Parties are offered.</summary>
    public bool isAutoPartyEnable() => Flag(SaveData.ID_AUTO_PARTY_ENABLE);

    /// <summary>The offer opens when the player comes.</summary>
    public bool isAutoPartyLoginPopupEnable() => Flag(SaveData.ID_AUTO_PARTY_LOGIN_POPUP_ENABLE);

    /// <summary>The opening movie shows each time, not only once for each character.</summary>
    public bool isOpeningEnable() => Flag(SaveData.ID_OPENING_ENABLE);

    /// <summary>The note opens after events of a quest, and when a player who follows one comes.</summary>
    public bool getAdventureNoteNotice() => Flag(SaveData.ID_ADVENTURE_NOTE_NOTICE);

    [Spare]
    public bool isQuestInduction() => getAdventureNoteNotice();

    public void setAdventureNoteNotice(bool on) => Set(SaveData.ID_ADVENTURE_NOTE_NOTICE, on);

    public bool isShowChatBalloon() => Flag(SaveData.ID_SHOW_CHAT_BALLOON);

    /// <summary>Seconds for which own words stand over the character.</summary>
    public int getSendBalloonShowSec() => Number(SaveData.ID_SEND_BALLOON_SHOW_SEC);

    /// <summary>The least seconds for those of others.</summary>
    public int getBalloonShowExtendSec() => Number(SaveData.ID_BALLOON_SHOW_EXTEND_SEC);

    /// <summary>Seconds in the list at the top.</summary>
    public int getBalloonShowTopListSec() => Number(SaveData.ID_BALLOON_SHOW_TOP_LIST_SEC);

    /// <summary>The guild's lines stand among all others too.</summary>
    public bool isGuildChatAllLogEnable() => Flag(SaveData.ID_GUILD_CHAT_ALL_LOG_ENABLE);

    /// <summary>Counts how often the main menu was opened.</summary>
    public void addMenuInfoCount() => Set(SaveData.ID_MENU_INFO_COUNT, Number(SaveData.ID_MENU_INFO_COUNT) + 1);
}

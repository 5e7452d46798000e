using System.Globalization;

namespace yxMobile;

/// <summary>What the game remembers and no window shows.</summary>
public sealed partial class GameOptionDataSet
{
    public const int SERVER_SELECT_TYPE_NONE = 0, SERVER_SELECT_TYPE_FIXED_CHAT = 1, SERVER_SELECT_TYPE_FREE_CHAT = 2, SERVER_SELECT_TYPE_NO_CHAT = 3,
        SERVER_SELECT_TYPE_SERVER = 4, SERVER_SELECT_TYPE_BEGINNER = 5;

    public string getLastGameUid() => Text(SaveData.ID_LAST_GAME_UID);

    public void setLastGameUid(string text) => Set(SaveData.ID_LAST_GAME_UID, text);

    public string getLastServerSeleted() => Text(SaveData.ID_LAST_SERVER_SELECTED);

    public void setLastServerSelected(string text) => Set(SaveData.ID_LAST_SERVER_SELECTED, text);

    /// <summary>One of the SERVER_SELECT_TYPE numbers.</summary>
    public byte getGameServerSelectType() => (byte)Number(SaveData.ID_GAME_SERVER_SELECT_TYPE);

    public void setGameServerSelectType(byte type) => Set(SaveData.ID_GAME_SERVER_SELECT_TYPE, type);

    /// <summary>The player has been in the world before.</summary>
    public bool isEnablePlayed() => Flag(SaveData.ID_PLAYED_ENABLE);

    public void setEnablePlayed(bool on) => Set(SaveData.ID_PLAYED_ENABLE, on);

    /// <summary>The player left from a challenge.</summary>
    public bool isChallengeMap() => Flag(SaveData.ID_CHALLENGE_MAP);

    public void setChallengeMap(bool on) => Set(SaveData.ID_CHALLENGE_MAP, on);

    /// <summary>1 entered a zone, 2 logged out.</summary>
    public int getLastGameState() => Number(SaveData.ID_LAST_GAME_STATE);

    public void setLastGameState(int value) => Set(SaveData.ID_LAST_GAME_STATE, value);

    public bool isConnectionType() => Flag(SaveData.ID_CONNECTION_TYPE);

    public void setConnectionType(bool on) => Set(SaveData.ID_CONNECTION_TYPE, on);

    /// <summary>From the web page that opened the game.</summary>
    [Spare]
    public string getVupFromWebParam() => Text(SaveData.ID_VUP_FROM_WEB_PARAM);

    public string getVupFreeMyPageParam() => Text(SaveData.ID_VUP_FREE_MY_PAGE_PARAM);

    /// <summary>How often the player was asked about notifications.</summary>
    public int getAppAlarmCount() => Number(SaveData.ID_APP_ALARM_COUNT);

    /// <summary>Milliseconds; 0 for never.</summary>
    public long isHttpChangeTime() =>
        long.TryParse(Text(SaveData.ID_HTTP_CHANGE_TIME), NumberStyles.Integer, CultureInfo.InvariantCulture, out long time) ? time : 0;

    public void setHttpChangeTime(long time) => Set(SaveData.ID_HTTP_CHANGE_TIME, time.ToString(CultureInfo.InvariantCulture));

    public void addAppAlarmCount()
    {
        Set(SaveData.ID_APP_ALARM_COUNT, getAppAlarmCount() + 1);
        save(false);
    }
}

namespace yxMobile;

/// <summary>The state of the running game.</summary>
public sealed partial class GameDataSet
{
    public enum GAMEMODE
    {
        LOGIN = 2,
        CHARSERECT = 3,
        GRAPHICTITLE = 5,
        TITLE = 8,
        MAIN = 16,
        ZONEINITIALIZE = 17,
        ZONELOGIN = 18,
        NEWS = 33,
        CHARASEL2 = 34,
        ERRMESSAGE = 65537,
        LEFTSAVERESOUCE = 65538,
        GO_PLAYDIARY = 65539,
        CONNECT_ACCOUNT = 65542,
        USER_POLICY = 65543,
        NOCONTROL_ERROR = 65568,
        GO_SITE = 65569,
        APP_EXIT = 131073,
        START_ROTATE = 131074,
    }

    /// <summary>The scene is about to be replaced.</summary>
    public void onSceneChange() => NotBuilt.Yet();
}

namespace yxMobile;

/// <summary>What game masters do with items. The server checks the right.</summary>
internal static class GmItemAction
{
    public const int Delete = 220, AddItems = 45217, ClearList = 45218, AskStock = 45219, AddGroup = 45220, AddNftItems = 45221;

    /// <returns>False when it could not be sent.</returns>
    public static bool Send(int actionId, int number = 0, long itemId = 0, string extra = "")
    {
        return Requests.clientActionCommandExNotify(Game.m_myPos, Game.getJumpCounter(), ActionGroup.ServerCommand, actionId,
            actionParam1: number, 0, 0, actionParam4: itemId, Game.m_nowTargetGroup, Game.m_nowTargetId,
            (int)Game.getCameraRotateX(), (int)Game.getCameraRotate(), extra, actionName: "");
    }
}

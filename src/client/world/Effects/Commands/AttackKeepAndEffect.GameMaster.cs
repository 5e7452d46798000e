/*
 * Carries out the tools of game masters and developers, chosen by group in NotifyGameMasterTool. A
 * group it does not list is tried by NotifyAppearanceTool and then by SetSwitch; if both answer
 * null, the caller goes on to notifyCommonCommand. The handlers share a few helpers: AskForServer
 * and AskForText open the prompt, SendToServer sends at once, TellInYellow shows a system message
 * and Later puts work off. A handler that has sent, asked or acted answers Consumed, so that the
 * command does not also go out by itself.
 */
using System.Globalization;

namespace gameMainParts;

/// <summary>
/// The action commands of game masters and developers: tools of the client itself, and prompts whose value goes to the server.
/// Main thread. What opens a window waits for the next pass of the frame loop, so that the menu has closed before.
/// </summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>A tool that asks for a value gets it back under its own group, as this action.</summary>
    private const int Ask = 1, Answer = 2;

    /// <summary>A report about the present target.</summary>
    private const int ReportAction = 36866;

    private static CActionParamInput Prompt => Game.m_ActionParamInput;

    /// <returns>True when the command goes on to the server; null when the group is not one of these.</returns>
    private bool? NotifyGameMasterTool(int group, int actionId, int actionParam)
    {
        switch (group)
        {
            case 0x101001:
                return notifyReceiveDeliveryBoxAtLogin();
            case 0x20100200:
                return notifyScreenShotGM(actionId, actionParam);
            case 0x20100500:
                return notifyAddGMItem(actionId, actionParam);
            case 0x20100501:
                return notifyVendorTest(actionId, actionParam);
            case 0x20100600:
                return Game.isMyPermissionDev ? notifyDebugDisp(actionId, actionParam) : Consumed;
            case MenuLevelGroup:
                // The text returns as an extended command of this same group and is taken up in
                // clientActionCommandNotifyEx.
                AskForText(MenuLevelGroup, actionId);
                return Consumed;
            case 0x20100B00:
                return notifyLocalVerDisp();
            case 0x20100C00:
                return setGMMoveSpeedRate(actionId, actionParam);
            case 0x20100E00:
                return notifyNoticeEventTest(actionId, actionParam);
            case 0x20100F00:
                return notifyFirstNoticeEventTest(actionId, actionParam);
            case 0x20103000:
                return notifySnsFriend(actionId, actionParam);
            case 0x20110200:
                return notifyEmoteMessageTest(actionId, actionParam);
            case 0x20110300:
                return setGMDebug(actionParam);
            case 0x20110400 when Game.isMyPermissionDev:
                return notifyCreateCharaMax();
            case 0x20110500 when Game.isMyPermissionDev:
                return notifyViewModeChange(actionId, actionParam);
            case 0x20110A00:
            case 0x20110C00:
                // Left to the default, these groups could end in a prompt for a value.
                return Consumed; // tools that are gone
            case 0x20110D00:
                Game.openHDREditWindow();
                return Consumed;
            case 0x20110E00:
                // The number comes back under OthersStatus, where notifyGetStatusAnotherPlayer
                // takes it as its parameter.
                Prompt.start(ActionGroup.OthersStatus, Ask, "他プレイヤーID");
                return Consumed;
            case 0x20110F00:
                if (Game.isMyPermissionDev)
                {
                    GMInfoDialogTestWindow.Open();
                }
                return Consumed;
            case 0x20111000:
                return notifyTutorialReproduction(actionParam);
            case 0x20111100:
                return notifyAccount(actionId, actionParam);
            case 0x20111200:
                return notifySETest(group, actionId, actionParam);
            case 0x20111300:
                return notifySpGMCommand(actionId, actionParam);
            case 0x20111401:
                return notifyRewardAdTest(actionId, actionParam);
            case 0x20200102:
                return notifyCMTower(group, actionId, actionParam);
            case 0x20510051:
                return AskForChatLogSize();
            case 0x20510052:
                return AskForGameMasterText(actionParam);
            default:
                // SetSwitch runs only when the appearance tools answer null, so a group known to
                // both belongs to them.
                return NotifyAppearanceTool(group, actionId, actionParam) ?? SetSwitch(group, actionParam);
        }
    }

    /// <summary>The tools that are one switch.</summary>
    private static bool? SetSwitch(int group, int actionParam)
    {
        switch (group)
        {
            case 0x20200001:
                // Set from the parameter, so repeating the command changes nothing, unlike the
                // dummies below, which flip each time.
                Game.Switch(DeveloperSwitches.WallMeshes, actionParam != 0);
                break;
            case 0x20200011 when actionParam != 0:
                Utilzq3d.enableDebugConsole = true;
                Utilzq3d.showDebugConsole(true);
                break;
            case 0x20200011:
                Utilzq3d.enableDebugConsole = false;
                Utilzq3d.destroyDebugConsole();
                break;
            case 0x20500000:
                Game.Switch(DeveloperSwitches.FriendDummies, !Game.IsSwitchedOn(DeveloperSwitches.FriendDummies));
                break;
            case 0x20510000:
                Game.Switch(DeveloperSwitches.BlockDummies, !Game.IsSwitchedOn(DeveloperSwitches.BlockDummies));
                break;
            case 0x20510050:
                MainScreen.Instance?.CenterMessage?.SwitchShowLogCopyButton();
                break;
            default:
                return null;
        }
        return Consumed;
    }

    private static void TellInYellow(string text) => Game.addSystemMessage(text, 255, 255, 0, 255);

    /// <summary>The number goes to the server as a game master's command.</summary>
    private static bool AskForServer(int action, string hint = "", bool hexMode = false)
    {
        Prompt.start(ActionGroup.ServerCommand, action, hexMode, hint);
        return Consumed;
    }

    /// <summary>The text goes out as an extended command.</summary>
    private static void AskForText(int group, int action, string hint = "", bool multiLine = false) =>
        Prompt.start(group, action, hexMode: false, hint, multiLine, forceSubmit: false, sendActEx: true, uintMode: false);

    /// <summary>Past the observers, on the present target.</summary>
    private static bool SendToServer(int action, int param)
    {
        // The group of the tool is replaced by ServerCommand; target, position and jump counter
        // are those of this moment.
        Requests.clientActionCommandNotifyNetOnly(Game.m_myPos, Game.getJumpCounter(), ActionGroup.ServerCommand, action, param,
            Game.m_nowTargetGroup, Game.m_nowTargetId);
        return Consumed;
    }

    /// <summary>
    /// What the action has captured is fixed at this call; what it reads from Game is read when the
    /// queue runs it.
    /// </summary>
    private static void Later(Action action) => OrvMainThreadDispatcher.Instance.Enqueue(action);

    private static bool notifyScreenShotGM(int actionId, int actionParam)
    {
        const int setMode = 3, setDepthOfField = 6;
        switch (actionId)
        {
            case 1 or 2 or 4 or 5:
                // The window numbers its modes differently from the actions: 1, 2, 4 and 5 become
                // modes 1, 0, 3 and 2.
                int mode = actionId switch { 1 => 1, 2 => 0, 4 => 3, _ => 2 };
                Game.m_ScreenShotControl.openWindow(mode, actionParam, false);
                return Consumed;
            case setMode:
                Game.setGmSSMode(actionParam);
                return Consumed;
            case setDepthOfField:
                Game.setGmSSDofMode(actionParam);
                // The mode is read back after it was set, so the camera follows what Game holds
                // and not the raw parameter.
                if (Game.isGmSSDofMode())
                {
                    Game.mainCameraDOF_On();
                }
                else
                {
                    Game.mainCameraDOF_Off();
                }
                return Consumed;
            default:
                return Passes;
        }
    }

    private static bool notifyLocalVerDisp()
    {
        Later(static () => TellInYellow("APP_V_" + AppInfo.appVersion));
        return Consumed;
    }

    private static bool notifyFirstNoticeEventTest(int actionId, int actionParam)
    {
        const int firstNotice = 1280;
        // Another action passes; a number other than 0 is sent as it is; 0 leads to the prompt,
        // which is in hex mode here but not in notifySnsFriend.
        return actionId != firstNotice ? Passes
            : actionParam != 0 ? SendToServer(firstNotice, actionParam)
            : AskForServer(firstNotice, "はじめてシリーズ通知イベントＩＤ", hexMode: true);
    }

    private static bool notifySnsFriend(int actionId, int actionParam)
    {
        const int friend = 1536;
        return actionId != friend ? Passes : actionParam != 0 ? SendToServer(friend, actionParam) : AskForServer(friend);
    }

    private static bool setGMDebug(int actionParam)
    {
        TellInYellow("GM_DEBUG_" + (actionParam == 1 ? "ON" : "OFF"));
        return Consumed;
    }

    /// <summary>Asks for the reason of a report. Without a target that the player chose, the server answers.</summary>
    private static bool notifyAccount(int actionId, int actionParam)
    {
        if (actionId != ReportAction)
        {
            return Consumed;
        }
        if (!Objects.isUserSelect())
        {
            return Passes;
        }
        // The reason replaces the plain command: it goes out as an extended one under the same
        // action, and may run over several lines.
        AskForText(ActionGroup.ServerCommand, ReportAction, "理由", multiLine: true);
        return Consumed;
    }

    private static bool notifySpGMCommand(int actionId, int actionParam)
    {
        if (actionId is not (1 or 2))
        {
            return Passes;
        }
        // Developer permission is part of the value, so without it both commands can only be
        // switched off, even with parameter 1.
        bool enabled = actionParam == 1 && Game.isMyPermissionDev;
        if (actionId == 1)
        {
            Game.Switch(DeveloperSwitches.Command1, enabled);
        }
        else
        {
            Game.Switch(DeveloperSwitches.Command2, enabled);
        }
        if (Game.isMyPermissionDev)
        {
            TellInYellow($"SPコマンド{actionId} 有効設定:{(enabled ? "有効" : "無効")}");
        }
        return Consumed;
    }

    private static bool AskForChatLogSize()
    {
        if (Game.isMyPermissionDev)
        {
            Prompt.start(multiline: false, "", static (_, text) => SetChatLogSize(text));
        }
        return Consumed;
    }

    /// <summary>
    /// A typed 0 asks for the present limit and changes nothing. Other text must be a whole number
    /// from 1 up, with at most a leading sign: +50 sets 50, while -5, an empty text, letters or a
    /// number too large for an int are dropped without a message.
    /// </summary>
    private static void SetChatLogSize(string text)
    {
        if (text == "0")
        {
            TellInYellow($"チャットログの最大値は{CMessageWindow.LOGCACHE}です");
        }
        else if (int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int lines) && lines >= 1)
        {
            CMessageWindow.LOGCACHE = lines;
            TellInYellow($"チャットログの最大値を{CMessageWindow.LOGCACHE}に設定しました");
            // Takes no argument, so the new limit has to be in LOGCACHE by now.
            CMessageWindow.SaveLOGCACHE();
        }
    }

    private bool AskForGameMasterText(int actionParam)
    {
        const int freeText = 5124;
        if (Game.isMyPermissionDev)
        {
            // The callback runs with the text that was entered. The parameter is still that of the
            // menu command, but position, target and camera angles are read only then. An empty
            // text sends nothing.
            Prompt.start(multiline: false, "", (_, text) =>
            {
                if (text.Length > 0)
                {
                    (int pitch, int turn) = Game.CameraAngles;
                    // Carriage returns are dropped and the rest is escaped, so the text travels as
                    // one value without raw line breaks or separators: the lines a and b, parted
                    // by \r\n, become a%0Ab.
                    Requests.clientActionCommandExNotify(Game.m_myPos, Game.getJumpCounter(), ActionGroup.ServerCommand, freeText, actionParam, 0, 0, 0,
                        Game.m_nowTargetGroup, Game.m_nowTargetId, pitch, turn, TextParameter + Uri.EscapeDataString(text.Replace("\r", "")), "");
                }
            });
        }
        return Consumed;
    }
}

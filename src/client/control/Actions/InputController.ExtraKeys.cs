/*
 * Reads the keys beside movement and fighting in a fixed order, where the first group that handles
 * a press keeps the later ones from being asked. ReadChatKeys starts the typing pause when the
 * chat key is refused; while _typingLeft runs, IsTypingInVain holds back everything but the chat
 * keys. Both the normal and the dead control call ChatModeAndExtendGamePadInputControl once they
 * know that no text input is open.
 */
using static orv.DisplayKeyCode;

namespace gameMainParts;

/// <summary>The keys for camera, view, chat and emotes, and those of game masters. One of them acts in a frame.</summary>
public sealed partial class InputController
{
    /// <summary>After Space was refused, whoever types on means words: so many seconds after the last key, letters are keys again.</summary>
    private const float TypingPause = 2;

    /// <summary>Seconds. A key that is held for longer steers.</summary>
    private const float LongestTyped = 0.5f;

    private const int GmSpecial1 = 6, GmSpecial2 = 128, GmHide = 113, GmInvincible = 114;

    private static readonly DisplayKeyCode[] s_emoteKeys = [KEY_FAVORITE_EMOTE_1_PLAY, KEY_FAVORITE_EMOTE_2_PLAY, KEY_FAVORITE_EMOTE_3_PLAY];

    /// <summary>
    /// Seconds until letters act as keys again; 0 or less means that nobody is typing.
    /// ReadFieldKeys also holds back the action key while it is positive.
    /// </summary>
    private float _typingLeft;

    private static bool HasGmFlag(int flag) => (Game.m_myGMStatusFlags & flag) != 0;

    private static void SendGmCommand(int actionId, int param = 0) => Requests.clientActionCommandNotifyNetOnly(
        Game.m_myPos, Game.getJumpCounter(), ActionGroup.ServerCommand, actionId, param, Game.m_nowTargetGroup, Game.m_nowTargetId);

    private void ChatModeAndExtendGamePadInputControl(bool isDead)
    {
        if (IsTypingInVain())
        {
            Pressed(KEY_T); // or the character would run off; steps and jumps must not wait after a stray Space
            // The chat keys stay readable, so a chat that has become available can open, and a
            // further refused press renews the pause.
            ReadChatKeys();
        }
        else
        {
            // The order is the priority, since || stops at the first group that returns true. A
            // dead character has no camera reset, screenshot or emotes, but keeps the other keys.
            _ = (!isDead && ReadCameraKeys()) || ReadOwnLookKeys() || ReadGmKeys() || (!isDead && ReadEmoteKeys()) || ReadScreenModeKey()
                || ReadChatKeys() || ReadViewKeys();
        }
        // Stands outside the chain, so it works in each frame L1 is held, whatever key was
        // handled.
        if (Held(PAD_L1))
        {
            Walker.beam3DTouchEnable();
        }
    }

    private bool IsTypingInVain()
    {
        if (_typingLeft <= 0)
        {
            return false;
        }
        // Enter, a pad or a touch shows that the typing is over.
        bool ends = RawInput.KeyDown(KeyCode.Return) || RawInput.UsesPad || InputPoller.CountPoint > 0;
        // Each new key press sets the time back to the full 2 seconds.
        if (!ends && RawInput.AnyKeyDown)
        {
            _typingLeft = TypingPause;
            return true;
        }
        // A key still held when less than 1.5 of the 2 seconds remain, that is over 0.5 seconds
        // after the last press, is meant for steering. Shift is exempt, since it is held for
        // capitals.
        bool steers = RawInput.AnyKey && !Held(KEY_SHIFT) && _typingLeft < TypingPause - LongestTyped;
        _typingLeft = ends || steers ? 0 : _typingLeft - FrameTime.Delta;
        // True even in the frame that ends the pause: the keys act again from the next one.
        return true;
    }

    private bool ReadCameraKeys()
    {
        if (Pressed(KEY_SCREEN_SHOT))
        {
            Game.m_ScreenShotControl.openWindow(0, 2, true);
        }
        else if (Pressed(KEY_CAMERA_RESET))
        {
            Walker.m_controlData.ResetCameraSwitch();
        }
        else if (Pressed(KEY_CAMERA_RESET_FULL))
        {
            Walker.resetCameraFull();
        }
        else
        {
            return false;
        }
        Play(CSEManager.JoyConSE.Select);
        return true;
    }

    private bool ReadOwnLookKeys()
    {
        // The press is consumed even when there is no character model to hide.
        if (Pressed(KEY_MYCHARA_SHADOW_ONLY) && Game.m_myCharacter is { } model)
        {
            Game.setMyCharaShadowOnly(!Game.m_myCharaShadowOnly);
            if (Game.m_myCharaShadowOnly)
            {
                Game.addSystemMessage(GPadBtnBadge.ReplaceString(Texts.SELF_HIDDEN)); // who typed words that went nowhere may not know what did it
            }
        }
        else if (Pressed(KEY_MYCHARA_NAME_SHOW))
        {
            Attacks.setDispNameMyChara(!Options.isDispNameMyChara());
        }
        else
        {
            return false;
        }
        Play(CSEManager.JoyConSE.Select);
        return true;
    }

    private bool ReadGmKeys()
    {
        if (!Game.isEnableGMDev)
        {
            return false;
        }
        // Pressed stands first, so the press is consumed even while the developer switch is off.
        if (Pressed(KEY_SP_COMMAND_1) && Game.IsSwitchedOn(DeveloperSwitches.Command1))
        {
            // The first special command is refused with a message while the game master is hidden.
            if (HasGmFlag(GameDataSet.GMFLAG_HIDE))
            {
                Game.addSystemMessage("SP1は現在の状態では使えません", r: 255, g: 255, b: 0, a: 255);
            }
            else
            {
                SendGmCommand(GmSpecial1);
            }
        }
        else if (Pressed(KEY_SP_COMMAND_2) && Game.IsSwitchedOn(DeveloperSwitches.Command2))
        {
            SendGmCommand(GmSpecial2);
        }
        else if (Pressed(KEY_SPGM_CMD_1))
        {
            // The parameter is the state wanted, the reverse of the present flag: 1 switches on, 0
            // off. The flag itself is not changed here.
            SendGmCommand(GmHide, HasGmFlag(GameDataSet.GMFLAG_HIDE) ? 0 : 1);
        }
        else if (Pressed(KEY_SPGM_CMD_2))
        {
            SendGmCommand(GmInvincible, HasGmFlag(GameDataSet.GMFLAG_INVINCIBLE) ? 0 : 1);
        }
        else
        {
            return false;
        }
        return true;
    }

    private bool ReadEmoteKeys()
    {
        // The index in s_emoteKeys, 0 to 2, is the number of the favourite. With several keys
        // down, the first in the array wins.
        int favourite = FirstOf(s_emoteKeys, static (keys, key) => keys.oneCheckKey(key));
        if (favourite >= 0)
        {
            Game.StartFavoriteEmote(favourite);
        }
        return favourite >= 0;
    }

    private bool ReadScreenModeKey()
    {
        if (!Pressed(KEY_UI_SCALE_CHANGE))
        {
            return false;
        }
        Play(CSEManager.JoyConSE.Select);
        Menu.ChangeMainScreenShowMode();
        // Read after the change, so the message tells of the new mode.
        Game.addSystemMessage(Game.mainScreenShowMode == GameMenu.MainScreenShowMode.Small ? GPadBtnBadge.ReplaceString(Texts.HUD_SMALL) : Texts.HUD_LARGE);
        return true;
    }

    private bool ReadChatKeys()
    {
        // With chat unavailable the method returns false even after a refused chat key, so the
        // view keys still get their turn.
        if (!Game.isEnableChat() || !Game.m_MainUI.isChatModeIconEnable())
        {
            bool isGuided = Menu.m_menuNavi.enable;
            // The release is consumed only while the guide is active or the interface hidden; chat
            // that is off for other reasons starts no typing pause.
            if ((isGuided || Game.isUIHide()) && Released(KEY_CHAT_OPEN))
            {
                if (isGuided)
                {
                    SimplePopInfo.TellRefusal(Texts.CHAT_AFTER_TIP, dispTime: 3); // who types already looks at the keys
                }
                _typingLeft = TypingPause;
            }
            return false;
        }
        if (Released(KEY_MESSAGE_LOG_MODE_CHANGE_BACKWARD))
        {
            Play(CSEManager.JoyConSE.Cursor);
            MainScreen.Instance?.CenterMessage?.FilterRev();
        }
        else if (Released(KEY_MESSAGE_LOG_MODE_CHANGE_FORWARD))
        {
            Play(CSEManager.JoyConSE.Cursor);
            MainScreen.Instance?.CenterMessage?.FilterNext();
        }
        else if (Released(KEY_CHAT_OPEN))
        {
            Play(CSEManager.JoyConSE.Select);
            OpenChat();
        }
        else
        {
            return false;
        }
        return true;
    }

    private static void OpenChat()
    {
        // Players without free chat get the fixed phrases instead.
        if (Game.isEnableFreeChat())
        {
            Menu.m_chatMenuControl?.OnClickFreeChat();
        }
        else
        {
            Menu.m_chatMenuControl?.OnClickFixChat();
        }
    }

    private bool ReadViewKeys()
    {
        if (Released(KEY_3D_TOUCH))
        {
            Walker.beam3DTouch();
        }
        else if (Pressed(KEY_DOF) && Game.isEnableGMDev)
        {
            Play(CSEManager.JoyConSE.Cursor);
            ToggleDepthOfField();
        }
        else if (Pressed(KEY_CHANGE_VIEW_MODE))
        {
            // The option is flipped first and then read back, so the game's view mode follows the
            // stored setting.
            Options.setEnableFPVMode(!Options.isEnableFPVMode());
            Game.setFpvViewMode(Options.isEnableFPVMode());
        }
        else
        {
            return false;
        }
        return true;
    }

    private static void ToggleDepthOfField()
    {
        if (Game.isMainCameraDOF())
        {
            Game.mainCameraDOF_Off();
        }
        else
        {
            Game.mainCameraDOF_On();
        }
    }
}

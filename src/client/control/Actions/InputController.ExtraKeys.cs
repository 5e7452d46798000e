using static orv.DisplayKeyCode;

namespace gameMainParts;

/// <summary>The keys for camera, view, chat and emotes, and those of game masters. One of them acts in a frame.</summary>
public sealed partial class InputController
{
    private const int GmActionGroup = 0x10010001;
    private const int GmSpecial1 = 6, GmSpecial2 = 128, GmHide = 113, GmInvincible = 114;

    private static readonly DisplayKeyCode[] s_emoteKeys = [KEY_FAVORITE_EMOTE_1_PLAY, KEY_FAVORITE_EMOTE_2_PLAY, KEY_FAVORITE_EMOTE_3_PLAY];

    private static bool HasGmFlag(int flag) => (m_iGDS.m_myGMStatusFlags & flag) != 0;

    private static void SendGmCommand(int actionId, int param = 0) => m_sendMessage.clientActionCommandNotifyNetOnly(
        m_iGDS.m_myPos, m_iGDS.getJumpCounter(), GmActionGroup, actionId, param, m_iGDS.m_nowTargetGroup, m_iGDS.m_nowTargetId);

    private void ChatModeAndExtendGamePadInputControl(bool isDead)
    {
        _ = (!isDead && ReadCameraKeys()) || ReadOwnLookKeys() || ReadGmKeys() || (!isDead && ReadEmoteKeys()) || ReadScreenModeKey()
            || ReadChatKeys() || ReadViewKeys();
        if (Held(PAD_L1))
        {
            m_myCharaControl.beam3DTouchEnable();
        }
    }

    private bool ReadCameraKeys()
    {
        if (Pressed(KEY_SCREEN_SHOT))
        {
            m_iGDS.m_ScreenShotControl.openWindow(0, 2, true);
        }
        else if (Pressed(KEY_CAMERA_RESET))
        {
            m_myCharaControl.m_controlData.ResetCameraSwitch();
        }
        else if (Pressed(KEY_CAMERA_RESET_FULL))
        {
            m_myCharaControl.resetCameraFull();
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
        if (Pressed(KEY_MYCHARA_SHADOW_ONLY) && m_iGDS.m_myCharacter is { } model)
        {
            m_iGDS.m_myCharaShadowOnly = !m_iGDS.m_myCharaShadowOnly;
            model.setShadowOnly(m_iGDS.m_myCharaShadowOnly);
        }
        else if (Pressed(KEY_MYCHARA_NAME_SHOW))
        {
            m_akae.setDispNameMyChara(!m_akae.isDispNameMyChara());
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
        if (!m_iGDS.isEnableGMDev)
        {
            return false;
        }
        if (Pressed(KEY_SP_COMMAND_1) && m_iGDS.enableSpGMCommand1)
        {
            if (HasGmFlag(GameDataSet.GMFLAG_HIDE))
            {
                m_iGDS.addSystemMessage("SP1は現在の状態では使えません", r: 255, g: 255, b: 0, a: 255);
            }
            else
            {
                SendGmCommand(GmSpecial1);
            }
        }
        else if (Pressed(KEY_SP_COMMAND_2) && m_iGDS.enableSpGMCommand2)
        {
            SendGmCommand(GmSpecial2);
        }
        else if (Pressed(KEY_SPGM_CMD_1))
        {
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
        int favourite = FirstOf(s_emoteKeys, static (keys, key) => keys.oneCheckKey(key));
        if (favourite >= 0)
        {
            m_iGDS.StartFavoriteEmote(favourite);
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
        m_iGDS.m_MainUI.SetMainScreenShowMode(m_iGDS.mainScreenShowMode);
        return true;
    }

    private bool ReadChatKeys()
    {
        if (!m_iGDS.isEnableChat() || !m_iGDS.m_MainUI.isChatModeIconEnable())
        {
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
        if (m_iGDS.isEnableFreeChat())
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
            m_myCharaControl.beam3DTouch();
        }
        else if (Pressed(KEY_DOF) && m_iGDS.isEnableGMDev)
        {
            Play(CSEManager.JoyConSE.Cursor);
            ToggleDepthOfField();
        }
        else if (Pressed(KEY_CHANGE_VIEW_MODE))
        {
            m_gods.setEnableFPVMode(!m_gods.isEnableFPVMode());
            m_iGDS.setFpvViewMode(m_gods.isEnableFPVMode());
        }
        else
        {
            return false;
        }
        return true;
    }

    private static void ToggleDepthOfField()
    {
        if (m_iGDS.isMainCameraDOF())
        {
            m_iGDS.mainCameraDOF_Off();
        }
        else
        {
            m_iGDS.mainCameraDOF_On();
        }
    }
}

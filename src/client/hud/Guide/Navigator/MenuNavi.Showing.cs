using System.Collections;

namespace drawLib;

/// <summary>What guidance shows with: one dialog, one mask and one overlay. The navigator takes them away when the guidance ends.</summary>
public sealed partial class MenuNavi
{
    /// <summary>Of panels: the mask lies over the field display and under the menu, the dialog over both.</summary>
    private const int MaskDepth = 50, DialogDepth = 150;

    internal const float MaskAlpha = 0.6f;

    private CommonMessageDialog? m_messageDialog;
    private ScreenMask? m_ScreenMask;
    private Node? m_gameObj;

    /// <summary>The frame in which the dialog was last given a press. One key has several meanings, and each of them comes here in turn.</summary>
    private long _lastPress;

    private bool IsDialogOpen => m_messageDialog.Live();

    /// <param name="change_mode">The guidance takes the input from the field.</param>
    /// <param name="dims">False where the player is to press something on the field display.</param>
    private void openDialog(string message, bool change_mode, bool dims = true)
    {
        CloseDialog();
        CommonMessageDialog dialog = m_messageDialog = CommonMessageDialog.CreateWindow(DialogDepth);
        dialog.enableScreenMask = dims && m_ScreenMask is null;
        dialog.enableClick = false;
        dialog.SetMessage(message);
        dialog.ShowHint(false); // its room
        if (change_mode)
        {
            Game.changeControlMode(GameDataSet.CTRLMODE_MENU_NAVI);
        }
    }

    private void CloseDialog()
    {
        if (m_messageDialog.Live())
        {
            m_messageDialog.Close();
        }
    }

    /// <summary>A tap anywhere goes on, like the select key. The way back closes it at once.</summary>
    private void PassKeysToDialog()
    {
        if (!m_messageDialog.Live() || !m_messageDialog.CheckFocus())
        {
            return;
        }
        m_messageDialog.ShowHint();
        if (_lastPress == FrameTime.Count || !_backPressed && !IsTapOrSelect)
        {
            return;
        }
        _lastPress = FrameTime.Count;
        if (_backPressed || !m_messageDialog.NextPage())
        {
            PlaySE(CSEManager.JoyConSE.Cursor);
            GameMenu.resetCharacterControllerEvent();
            m_messageDialog.Close();
        }
    }

    /// <summary>Waits until the player has read the dialog.</summary>
    /// <param name="guard">Seconds in which presses are taken as meant for the game.</param>
    private IEnumerable Reading(float guard)
    {
        for (float time = 0; IsDialogOpen; time += FrameTime.Delta)
        {
            m_enableDialogKeyEvent |= time >= guard;
            yield return null;
        }
    }

    private void setScreenMask(bool enable) => setScreenMask(enable, Tones.Dimmer with { A = MaskAlpha });

    /// <summary>A mask that shows already stays as it is. Presses go through it: the player may have to reach a button below.</summary>
    private void setScreenMask(bool enable, Colour colour)
    {
        if (enable && m_ScreenMask is null)
        {
            m_ScreenMask = ScreenMask.CreateWindow();
            m_ScreenMask.Node.Get<Panel>()!.Depth = MaskDepth;
            m_ScreenMask.Cover.Node.Get<TouchArea>()!.Enabled = false;
            m_ScreenMask.SetColor(colour.R, colour.G, colour.B, colour.A);
            m_ScreenMask.SetText("");
            m_ScreenMask.FadeIn();
        }
        else if (!enable)
        {
            if (m_ScreenMask.Live())
            {
                m_ScreenMask.release();
            }
            m_ScreenMask = null;
        }
    }

    /// <returns>Null when the template or the interface is missing.</returns>
    private T? OpenOverlay<T>(string template) where T : Component
    {
        cleanupGui();
        m_gameObj = GuideOverlays.Open(template);
        return m_gameObj?.Get<T>();
    }

    private void cleanupGui()
    {
        Scene.Destroy(m_gameObj.Live() ? m_gameObj : null);
        m_gameObj = null;
    }
}

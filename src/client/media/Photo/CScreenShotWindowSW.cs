/*
 * Opens and closes the photo view for pads, and tells the rest of the game what to draw meanwhile.
 * openWindow creates the view and switches the 3D interface camera off; closeWindow removes the
 * view and brings back that camera and the character's motion. While it is open, keyEventProceed
 * closes it on the clear key and passes other input to the view.
 */
namespace yxMobile;

/// <summary>The photo mode for pads. It is no window of the field: it lies over whatever is open, and gets the keys first.</summary>
public sealed class CScreenShotWindowSW
{
    /// <summary>It is open.</summary>
    private bool m_bOpenFlag;

    private ScreenShotControlSW? m_ssControl;
    private int m_mode;
    private bool m_showLogo = true;
    private float m_defaultMotionSpeed = 1;

    public bool isOpen() => m_bOpenFlag;

    public void cleanup() => closeWindow();

    /// <param name="mode">One of the MODE constants of the view.</param>
    /// <param name="quality">Not read.</param>
    public void openWindow(int mode, int quality, bool showLogo)
    {
        // A second call while open is ignored, so the first mode and logo setting stay.
        if (m_bOpenFlag)
        {
            return;
        }
        ZQUITools.DestroyGameObject(m_ssControl);
        m_ssControl = null;
        // Nothing is returned on failure; a caller learns of it from isOpen(), which stays false.
        if (Game.isOpen_EventWindow() || ZQUITools.FindUIRoot(false) is not { } screen || Template.Find(ScreenShotControlSW.Path) is not { } template)
        {
            return;
        }
        m_bOpenFlag = true;
        (m_mode, m_showLogo) = (mode, showLogo);
        // Read before the view opens and handed to it; 1 stands in when there is no own character.
        m_defaultMotionSpeed = Game.m_myCharacter?.getMotionSpeed() ?? 1;
        m_ssControl = ZQUITools.OpenPrefab(screen, template)!.Get<ScreenShotControlSW>()!;
        m_ssControl.OpenController(m_showLogo, m_defaultMotionSpeed);
        MainCameraUtil.getUi3dCameraObject()?.Get<Camera>()?.Enabled = false;
        CScreenShot.ShowFaded(isOpen: true);
    }

    public void closeWindow()
    {
        if (m_ssControl is not { } view || !m_bOpenFlag)
        {
            return;
        }
        (m_ssControl, m_bOpenFlag) = (null, false);
        // Both fields are already cleared, so a closeWindow called from within the clean-up
        // returns at once.
        if (view.Live())
        {
            view.Cleanup();
            ZQUITools.DestroyGameObject(view);
        }
        Game.cancelEventCamera(GameDataSet.EVENTCAMERA_ID_MY_EQUIP);
        MainCameraUtil.getUi3dCameraObject()?.Get<Camera>()?.Enabled = true;
        CScreenShot.ShowFaded(isOpen: false);
        // A dead character keeps its present motion.
        if (!Game.isMyDead())
        {
            Walker.RestoreMyCharaMoption();
        }
    }

    /// <summary>
    /// The "or" joins two patterns on m_mode, so the open flag applies to both modes.
    /// </summary>
    public bool isHideUI() => m_bOpenFlag && m_mode is ScreenShotControlSW.MODE_UI_HIDE or ScreenShotControlSW.MODE_UI_HIDE_NOMYCHARA;

    public bool isDrawMyChara()
    {
        const int Hidden = 2;
        // While open, MODE_UI_HIDE_NOMYCHARA hides the character, and so does the bit of value 2
        // in the flags: 6 contains it, 5 does not.
        return !m_bOpenFlag || (m_mode is ScreenShotControlSW.MODE_UI_HIDE or ScreenShotControlSW.MODE_UI_SHOW && (Game.m_myGMStatusFlags & Hidden) == 0);
    }

    /// <returns>Always true: no other window gets the keys.</returns>
    public bool keyEventProceed(MultiKeyInput keys)
    {
        if (keys.oneCheckKey(DisplayKeyCode.KEY_CLEAR))
        {
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);
            closeWindow();
        }
        else
        {
            m_ssControl?.keyEventProceed(keys);
        }
        // True also for the key press that has just closed the view, so that press goes no
        // further.
        return true;
    }

    public bool proceed(float frameTime) => m_bOpenFlag;

    /// <summary>The view draws itself.</summary>
    public void draw(Graphics g)
    {
    }

    [Spare]
    public Vector3 GetCameraPosSW() => m_ssControl?.CameraPos ?? Vector3.Zero;

    [Spare]
    public Vector3 GetCameraFocusPosSW() => m_ssControl?.CameraFocusPos ?? Vector3.Zero;
}

/*
 * Lays the interface out anew when the screen's size or orientation changes, and holds the picture
 * still while a freeze check says so. Started runs StartUp, which restores what was kept in the
 * static fields, makes the first layout and then sets started; from there on Frame applies
 * rotation settings that are due and calls Follow. Follow lets CheckOrientaion compare the screen
 * with the last records or, while frozen, does its own comparison and locks the rotation. A change
 * leads either way to OnChangedOrientaion, which stores m_nowScreen before it tells the listeners.
 */
using System.Collections;

namespace yxMobile;

/// <summary>Notices every change of the screen, from the start on.</summary>
public sealed partial class ZQResolutionSettings
{
    /// <summary>Once, while the settings start.</summary>
    public static LoadConfigDelegate? m_loadStartConfing;

    /// <summary>Every frame; one yes keeps the screen from turning.</summary>
    public static CheckRotateFreezeDelegate? m_checkRotateFreeze;

    /// <summary>Every frame.</summary>
    public static CheckedOrientationDelegate? m_checkedOrientation;

    /// <summary>After everything was laid out anew.</summary>
    public static ChangedScreenOrientation? m_changedScreenOrientation;

    /// <summary>Above 0 the first start of the program waits for one frame.</summary>
    public int m_startWaitCount;

    /// <summary>
    /// A handler may set rotateOption, since StartUp applies a new choice right after this call.
    /// </summary>
    public delegate void LoadConfigDelegate(ZQResolutionSettings settings);

    public delegate bool CheckRotateFreezeDelegate();

    public delegate void CheckedOrientationDelegate(ScreenOrientation orientation);

    /// <summary>
    /// Carries no values: NowOrientation, the screen size and the scales are already set when it is
    /// invoked.
    /// </summary>
    public delegate void ChangedScreenOrientation();

    public bool started { get; private set; }

    /// <summary>Reads the screen's size and orientation anew, and tells who listens.</summary>
    public void CheckOrientaion()
    {
        CheckScreenSize();
        m_checkedOrientation?.Invoke(m_nowScreen.Orientation);
    }

    protected override void Started() => Run(StartUp());

    protected override void Frame()
    {
        m_deviceOrientation = getDeviceOrientation();
        if (!started)
        {
            return;
        }
        // The count falls only while it is above 0, so it comes due once: 2 becomes 1 in one frame
        // and 0 in the next, where the setting is applied.
        bool isDue = m_delayAutoRotateSettingCount > 0 && --m_delayAutoRotateSettingCount == 0;
        if (isDue || m_updateRotateOption)
        {
            SyncAutoRotationSetting();
        }
        Follow(atStart: false);
    }

    protected override void Destroyed() => m_static_screenRotateSetting.CopyFrom(m_screenRotateSetting);

    private IEnumerator StartUp()
    {
        m_screenOrientation = getDeviceOrientation();
        m_screenRotateSetting.CopyFrom(m_static_screenRotateSetting);
        // Unknown means that neither an earlier start nor the rotateOption setter has stored a
        // choice yet.
        bool isFirst = m_staticRotateOption == RotateOption.Unknown;
        if (isFirst && m_startWaitCount > 0)
        {
            yield return null;
        }
        if (isFirst)
        {
            m_staticRotateOption = m_rotateOption;
        }
        else
        {
            m_rotateOption = m_staticRotateOption;
        }
        if (!isFirst || m_updateRotateOption)
        {
            SyncAutoRotationSetting();
        }
        // Read again, because a frame may have passed in the wait above.
        m_deviceOrientation = getDeviceOrientation();
        m_checkScreen.SetFromScreen(this);
        OnChangedOrientaion(screenOrientation, Screen.Width, Screen.Height);
        m_loadStartConfing?.Invoke(this);
        if (m_updateRotateOption)
        {
            SyncAutoRotationSetting();
        }
        Follow(atStart: true);
        started = true;
    }

    private void Follow(bool atStart)
    {
        if (!CheckRotateFreeze())
        {
            FreezeRotateSetting(false);
            CheckOrientaion();
            return;
        }
        if (!Device.IsPhone)
        {
            AdjustFreezingOrientation();
        }
        else if (atStart || m_nowScreen.IsChangedSize() || m_nowScreen.IsChangedOrientation(screenOrientation))
        {
            m_screenOrientation = Screen.Orientation;
            OnChangedOrientaion(m_screenOrientation, Screen.Width, Screen.Height);
        }
        // Comes after the layout, because the lock picks portrait or landscape from m_nowScreen.
        FreezeRotateSetting(true);
    }

    /// <summary>On a desktop the player's choice decides, not the shape of the window.</summary>
    private void AdjustFreezingOrientation()
    {
        // Every choice but Portrait counts as landscape, AutoRotate too. With Portrait, a window
        // of 1280 x 720 is still laid out for 480 x 800, at a ResoScale of min(2.67, 0.9) = 0.9.
        bool landscape = m_rotateOption != RotateOption.Portrait;
        ScreenOrientation turned = landscape ? ScreenOrientation.LandscapeRight : ScreenOrientation.PortraitUpsideDown;
        m_screenOrientation = m_deviceOrientation == turned ? turned : landscape ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
        if (m_nowScreen.IsChangedSize() || m_nowScreen.IsChangedOrientation(m_screenOrientation))
        {
            OnChangedOrientaion(m_screenOrientation, Screen.Width, Screen.Height);
        }
    }

    private void CheckScreenSize()
    {
        if (CheckScreenSizeChanged())
        {
            // Without this new record the same change of size would be found again in the next
            // frame.
            m_checkScreen.SetFromScreen(this);
            SyncAutoRotationSetting();
            OnChangedOrientaion(screenOrientation, Screen.Width, Screen.Height);
        }
    }

    private bool CheckScreenSizeChanged()
    {
        if (!Device.IsPhone)
        {
            // Here the shape of the window gives the orientation, and a square one counts as
            // portrait.
            m_screenOrientation = m_deviceOrientation;
            return m_nowScreen.IsChangedOrientation(m_screenOrientation) || m_checkScreen.IsChangedSize();
        }
        ScreenOrientation now = Screen.Orientation;
        if (m_checkScreen.IsChangedSize())
        {
            m_screenOrientation = now;
            return true;
        }
        // A new orientation at the same size counts only when the shape agrees with it. At 800 x
        // 480 a turn from LandscapeLeft to LandscapeRight passes, but Portrait has to wait until
        // the width is below the height.
        if (m_checkScreen.IsChangedOrientation(now) && (IsPortraitOrientation(now) ? Screen.Width < Screen.Height : Screen.Width > Screen.Height))
        {
            return true;
        }
        AdjustAutoRotate();
        return false;
    }
}

/*
 * Decides to which orientations the picture may turn, from the player's choice, the screen and the
 * freeze checks. Setting rotateOption only marks the choice; StartUp or Frame then hands it to
 * AutoRotationSetting, which forces one orientation or allows a group of them. A forced or refused
 * setting starts m_delayAutoRotateSettingCount, and once Frame has counted that down, the choice
 * is applied again. FreezeRotateSetting locks the picture and goes the same way when the lock
 * ends.
 */
namespace yxMobile;

/// <summary>How the picture may turn.</summary>
public sealed partial class ZQResolutionSettings
{
    /// <summary>Frames for which a forced orientation stays before the device may turn the picture again.</summary>
    private const int ForcedFrames = 2;

    // Scenes come and go; the player's choice and the lock stay.
    private static RotateOption m_staticRotateOption = RotateOption.Unknown;
    /// <summary>
    /// Written only by Destroyed and read back by StartUp; in between, the instance's own copy is
    /// the one that changes.
    /// </summary>
    private static ScreenRotationSetting m_static_screenRotateSetting = new();

    private readonly ScreenRotationSetting m_screenRotateSetting = new();
    private RotateOption m_rotateOption = RotateOption.Landscape;
    /// <summary>
    /// m_rotating keeps AdjustAutoRotate from acting again until AutoRotationSetting has run to its
    /// end.
    /// </summary>
    private bool m_updateRotateOption, m_freezeSetting, m_rotating;
    private int m_delayAutoRotateSettingCount;

    /// <summary>The player's choice. It counts from the next frame on.</summary>
    public RotateOption rotateOption
    {
        get => m_rotateOption;
        set
        {
            m_rotateOption = m_staticRotateOption = value;
            m_updateRotateOption = true;
        }
    }

    public bool isDelayAutoRotateSetting => m_delayAutoRotateSettingCount > 0;

    /// <summary>The player's choice counts now.</summary>
    public void SyncAutoRotationSetting() => AutoRotationSetting(m_rotateOption);

    /// <summary>Frozen, the picture stays portrait or landscape as it is.</summary>
    public void FreezeRotateSetting(bool freeze)
    {
        // Follow calls this every frame, so only a change of the lock may go on from here.
        if (freeze == m_freezeSetting)
        {
            return;
        }
        m_freezeSetting = freeze;
        if (!freeze)
        {
            SyncAutoRotationSetting();
        }
        else if (IsPortraitOrientation(m_nowScreen.Orientation))
        {
            m_screenRotateSetting.AutoRotatePortrait(this);
        }
        else if (IsLandscapeOrientation(m_nowScreen.Orientation))
        {
            m_screenRotateSetting.AutoRotateLandscape(this);
        }
    }

    /// <summary>Nothing: the device alone turns the picture.</summary>
    public void ChangeOrientation(ScreenOrientation orientation)
    {
    }

    private static bool CheckRotateFreeze()
    {
        if (m_checkRotateFreeze is not null)
        {
            // Invoking the delegate as a whole would return only the last handler's answer, so a
            // yes followed by a no would be lost. The first yes ends the loop, and the handlers
            // after it are not asked.
            foreach (CheckRotateFreezeDelegate check in Delegate.EnumerateInvocationList(m_checkRotateFreeze))
            {
                if (check())
                {
                    return true;
                }
            }
        }
        return false;
    }

    private void AutoRotationSetting(RotateOption option)
    {
        m_updateRotateOption = false;
        if (CheckRotateFreeze())
        {
            // Frame brings this to 0 and calls again, so the choice is retried in each frame until
            // the freeze ends.
            m_delayAutoRotateSettingCount = 1; // tried again then
            return;
        }
        if (option != RotateOption.Unknown)
        {
            ScreenOrientation forced = Device.IsPhone ? Forced(option, getDeviceOrientation(), screenOrientation) : ScreenOrientation.Unknown;
            // Take the choice Landscape on a phone held in Portrait: LandscapeLeft is forced and
            // the count is 2. Two frames later this runs again, and if the screen has turned by
            // then, nothing is forced and both landscape orientations are allowed.
            m_delayAutoRotateSettingCount = forced == ScreenOrientation.Unknown ? 0 : ForcedFrames;
            if (forced != ScreenOrientation.Unknown)
            {
                m_screenRotateSetting.SetRequestOrientation(this, forced);
            }
            else
            {
                m_screenRotateSetting.AutoRotate(this, portrait: option != RotateOption.Landscape, landscape: option != RotateOption.Portrait);
            }
        }
        m_rotating = false;
    }

    /// <returns>Unknown when the screen already shows what the device asks for.</returns>
    private static ScreenOrientation Forced(RotateOption option, ScreenOrientation device, ScreenOrientation screen)
    {
        // An upside-down portrait satisfies Portrait just as the upright one does, so it is not
        // turned back.
        bool allowed = option switch
        {
            RotateOption.Portrait => IsPortraitOrientation(device),
            RotateOption.Landscape => IsLandscapeOrientation(device),
            _ => device != ScreenOrientation.Unknown,
        };
        if (allowed)
        {
            return screen == device ? ScreenOrientation.Unknown : device;
        }
        return option switch
        {
            RotateOption.Portrait when !IsPortraitOrientation(screen) => ScreenOrientation.Portrait,
            RotateOption.Landscape when !IsLandscapeOrientation(screen) => ScreenOrientation.LandscapeLeft,
            _ => ScreenOrientation.Unknown,
        };
    }

    /// <summary>A forced orientation must not outlive its reason.</summary>
    private void AdjustAutoRotate()
    {
        if (m_rotating || m_rotateOption != RotateOption.AutoRotate || m_screenRotateSetting.IsAutoRotate())
        {
            return;
        }
        // A running count is left alone, because AutoRotationSetting is called anyway when it
        // ends.
        if (m_delayAutoRotateSettingCount == 0)
        {
            AutoRotationSetting(RotateOption.AutoRotate);
        }
        m_rotating |= isDelayAutoRotateSetting;
    }

    public enum RotateOption
    {
        /// <summary>
        /// Unknown stands for no choice yet: StartUp takes it for the first start, and
        /// AutoRotationSetting leaves the rotation as it is.
        /// </summary>
        Unknown = -1, Portrait = 0, Landscape = 1, AutoRotate = 2
    }
}

namespace yxMobile;

/// <summary>How many characters there may be: what the player allows, and what the frame rate bears.</summary>
public sealed partial class DrawObjectManager
{
    private const int FewestCharas = 6, UsualCharaMax = 32, LargeCharaMax = 100, UnlimitedCharaMax = 500;

    /// <summary>So many more than are there may come.</summary>
    private const int CharaHeadroom = 10;
    private const int ShortWindowSec = 5;

    /// <summary>The player's option.</summary>
    private int m_charaCreateMax;

    /// <summary>What the frame rate bears: characters, and characters with a shadow.</summary>
    private int m_dynamicCharaCreateMax, m_dynamicShowShadowMax;

    // The frame rate is counted over a long window that grows and then slides, and over a short one (2) that notices a sudden fall.
    private long m_DCCM_Timer, m_DCCM_Timer2, m_DCCM_CheckSec;
    private int m_DCCM_FrameCounter, m_DCCM_FrameCounter2;

    private static bool RunsFast => GameMain.SafeTargetFrameRate > 30;

    private static bool IsShortOfMemory => Util.isNativeDevicePlayer() && (Util.isPoorMemoryTerminal() || Util.isLowMemoryTerminal());

    public int getCharaNumMax() => NoLimitProcessFlag ? UnlimitedCharaMax : Game.IsSwitchedOn(DeveloperSwitches.ManyCharacters) ? LargeCharaMax : UsualCharaMax;

    /// <summary>The option's highest value stands for a hundred where the machine can bear them.</summary>
    public int getCharaCreateMax() =>
        NoLimitProcessFlag ? UnlimitedCharaMax
        : m_charaCreateMax >= UsualCharaMax && Game.IsSwitchedOn(DeveloperSwitches.ManyCharacters) && !IsShortOfMemory ? LargeCharaMax
        : m_charaCreateMax;

    public void setCharaCreateMax(int charaCreateMax) => m_charaCreateMax = Math.Clamp(charaCreateMax, FewestCharas, UsualCharaMax);

    public int getDynamicCharaCreateMax() => NoLimitProcessFlag ? m_dynamicCharaCreateMax : Math.Min(m_dynamicCharaCreateMax, getCharaCreateMax());

    /// <summary>The most characters that the server should tell of.</summary>
    public int getRequestCharaCreateMax()
    {
        int drawn = getDynamicCharaCreateMax();
        if (IsShortOfMemory)
        {
            return drawn;
        }
        int allowed = getCharaCreateMax();
        return allowed <= UsualCharaMax ? Math.Min(drawn + CharaHeadroom, allowed) : drawn <= UsualCharaMax ? drawn + CharaHeadroom : allowed;
    }

    /// <summary>Once a frame.</summary>
    public void updateDynamicCharaCreateMax()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (m_DCCM_Timer == 0)
        {
            m_DCCM_Timer = m_DCCM_Timer2 = now;
            m_DCCM_FrameCounter = m_DCCM_FrameCounter2 = 0;
            m_DCCM_CheckSec = ShortWindowSec;
            m_dynamicCharaCreateMax = m_dynamicShowShadowMax = getCharaNumMax() / 2;
            return;
        }

        // Rates are parts of the frame rate that is aimed at.
        int fps = RunsFast ? 60 : 30;
        float shortRate = 1;
        if (now - m_DCCM_Timer2 >= ShortWindowSec * 1000)
        {
            shortRate = (float)m_DCCM_FrameCounter2 / (ShortWindowSec * fps);
            m_DCCM_Timer2 = now;
            m_DCCM_FrameCounter2 = 0;
        }
        else
        {
            m_DCCM_FrameCounter2++;
        }
        if (shortRate > 0.5f && now - m_DCCM_Timer < m_DCCM_CheckSec * 1000)
        {
            m_DCCM_FrameCounter++;
            return;
        }

        float longRate = Math.Min((float)m_DCCM_FrameCounter / (m_DCCM_CheckSec * fps), 1);
        int target = TargetCharaMax(Math.Min(longRate, shortRate));
        int rise = target > UsualCharaMax ? 3 : 1;
        m_dynamicCharaCreateMax = NoLimitProcessFlag ? UnlimitedCharaMax : Math.Min(target, m_dynamicCharaCreateMax + rise);
        m_dynamicShowShadowMax = !m_showShadow ? 0 : NoLimitProcessFlag ? m_dynamicCharaCreateMax : TargetShadowMax();
        MoveLongWindow(fps);
    }

    private int TargetCharaMax(float rate)
    {
        int target = m_dynamicCharaCreateMax;
        if (rate >= 0.5f && !Game.isWalking())
        {
            target = Math.Min(target + (rate >= 0.85f ? 3 : 1), getCharaListNum() + CharaHeadroom);
        }
        target -= rate switch
        {
            <= 0.26f => 3,
            <= 0.33f => 2,
            <= 0.4f => 1,
            _ => 0,
        };
        return Math.Clamp(target, FewestCharas, getCharaNumMax());
    }

    private int TargetShadowMax()
    {
        int most = getDynamicCharaCreateMax();
        int change = ((float)m_DCCM_FrameCounter / m_DCCM_CheckSec) switch // frames a second
        {
            <= 10 => -3,
            <= 20 => 0,
            <= 25 => 1,
            _ => 2,
        };
        return Math.Clamp(Math.Min(m_dynamicShowShadowMax, most) + change, 0, most);
    }

    private void MoveLongWindow(int fps)
    {
        if (m_DCCM_CheckSec >= fps)
        {
            m_DCCM_CheckSec /= 2;
            m_DCCM_Timer += m_DCCM_CheckSec * 1000;
            m_DCCM_FrameCounter = (int)Math.Min(m_DCCM_FrameCounter / 2, fps * m_DCCM_CheckSec);
        }
        m_DCCM_CheckSec += ShortWindowSec;
    }
}

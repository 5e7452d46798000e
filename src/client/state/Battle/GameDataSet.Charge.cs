namespace yxMobile;

/// <summary>The gauge of elemental charge. The server sets it; between its messages it runs down here. Times are milliseconds.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The charge of one stock, and of a full gauge without burst skills.</summary>
    private const int ChargeStock = 10000;

    /// <summary>A full gauge ends this much earlier than the server says, and drops by this much.</summary>
    private const int FullGaugeMargin = 10000, FullGaugeDrop = 10;
    private const int LongestShownFullGauge = 20000;
    private const float BarAnimSeconds = 0.8f;

    private int m_elementalCharge;

    /// <summary>How long a full gauge still lasts, and the longest time that the server has told.</summary>
    private int m_elementalChargeTimer, m_elementalChargeTimerMax;

    // Out of battle the gauge loses more with each step.
    private int m_elementalChargeInterval, m_elementalChargeDecrease, m_elementalChargeDecreaseTimer, m_elementalChargeDownCount;

    // The bar glides to a new value; all 0 while it rests. The timer counts seconds.
    private float m_elementalChargeBarAnim, m_elementalChargeBarAnimStart, m_elementalChargeBarAnimEnd, m_elementalChargeBarAnimTimer;

    /// <summary>Charge gathers beyond one stock.</summary>
    public bool isEnableBurstSkill() => m_myStatus.elementalChargeMax > ChargeStock;

    public int getElementalChargeMax() => Math.Max(m_myStatus.elementalChargeMax, ChargeStock);

    public int getElementalCharge() => m_elementalCharge;

    public int getElementalChargeStockNum() => Math.Max(m_elementalCharge, 0) / ChargeStock;

    public bool isElementalChargeFull() => m_elementalCharge >= getElementalChargeMax();

    public bool isUseElementalCharge(int needEp) => isEnableBurstSkill() ? m_elementalCharge >= needEp : isElementalChargeFull();

    /// <summary>The time of a full gauge on the scale of the gauge.</summary>
    [Spare]
    public int getElementalChargeTimer() => Math.Clamp(m_elementalChargeTimer, 0, LongestShownFullGauge) / 2;

    /// <summary>The form without burst skills.</summary>
    public void renewElementalChargeFromByte(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        TakeCharge(charge: body.readInt32(), timer: body.readInt32(), animate: false);
    }

    public void renewElementalChargeFromByte2(byte[] bytes, int length)
    {
        var body = new BinaryAdapter(bytes, 0, length);
        int charge = body.readInt32();
        m_elementalChargeDecreaseTimer = body.readInt32();
        m_elementalChargeInterval = body.readInt32();
        m_elementalChargeDecrease = body.readInt32();
        m_elementalChargeDownCount = body.readInt32();
        int stocks = getElementalChargeStockNum();
        TakeCharge(charge, m_elementalChargeDecreaseTimer, animate: true);
        if (getElementalChargeStockNum() > stocks)
        {
            Sounds.PlaySE(PlaySE_ID.EpBurstGuageMax);
        }
    }

    /// <summary>Every frame in the world.</summary>
    public void proceedChargeTimer()
    {
        int passed = (int)(m_oneFlameSpeed * 1000);
        if (m_elementalChargeTimer > 0)
        {
            m_elementalChargeTimer = Math.Max(m_elementalChargeTimer - passed, 0);
            if (m_elementalChargeTimer == 0)
            {
                m_elementalCharge = getElementalChargeMax() - FullGaugeDrop;
            }
        }
        else if (isEnableBurstSkill() && m_elementalCharge != 0)
        {
            LoseCharge(passed);
        }
        upadteElementalChargeBarAnim();
    }

    public bool isElementalChargeBarAnim() => m_elementalChargeBarAnimStart != 0 || m_elementalChargeBarAnimEnd != 0;

    [Spare]
    public int getElementalChargeBarAnim() => isElementalChargeBarAnim() ? (int)m_elementalChargeBarAnim : 0;

    /// <summary>A rise of more than one stock is shown at once.</summary>
    public void setElementalChargeBarAnim(int now, int before)
    {
        m_elementalChargeBarAnimStart = m_elementalChargeBarAnim = isElementalChargeBarAnim() ? m_elementalChargeBarAnim : before;
        (m_elementalChargeBarAnimEnd, m_elementalChargeBarAnimTimer) = (now, 0);
        if ((int)(m_elementalChargeBarAnimEnd - m_elementalChargeBarAnimStart) > ChargeStock)
        {
            resetElementalChargeBarAnim();
        }
    }

    /// <summary>Updates the length of the bar, once a frame.</summary>
    public void upadteElementalChargeBarAnim()
    {
        if (!isElementalChargeBarAnim())
        {
            return;
        }
        m_elementalChargeBarAnimTimer += FrameTime.Delta;
        float share = m_elementalChargeBarAnimTimer / BarAnimSeconds;
        m_elementalChargeBarAnim = float.Lerp(m_elementalChargeBarAnimStart, m_elementalChargeBarAnimEnd, share);
        if (share >= 1 || m_elementalChargeBarAnimStart == m_elementalChargeBarAnimEnd)
        {
            resetElementalChargeBarAnim();
        }
    }

    public void resetElementalChargeBarAnim() =>
        m_elementalChargeBarAnim = m_elementalChargeBarAnimStart = m_elementalChargeBarAnimEnd = m_elementalChargeBarAnimTimer = 0;

    /// <summary>A full gauge is taken only at the start of its time, so that later messages do not refill one that has run out here.</summary>
    private void TakeCharge(int charge, int timer, bool animate)
    {
        m_elementalChargeTimerMax = Math.Max(m_elementalChargeTimerMax, timer);
        if (charge < getElementalChargeMax() || charge == getElementalChargeMax() && timer == m_elementalChargeTimerMax)
        {
            m_elementalChargeTimer = Math.Max(timer, FullGaugeMargin) - FullGaugeMargin;
            if (animate)
            {
                setElementalChargeBarAnim(charge, m_elementalCharge);
            }
            m_elementalCharge = charge;
        }
        Attacks.updateNotify(OBJECT_GROUP_PC, m_myCharacterId, isElementalChargeFull(), isComboWait: false);
    }

    private void LoseCharge(int passed)
    {
        if (m_battleMode)
        {
            m_elementalChargeDownCount = 0;
            return;
        }
        if (m_elementalChargeDecreaseTimer <= 0 || (m_elementalChargeDecreaseTimer -= passed) > 0)
        {
            return;
        }
        int before = m_elementalCharge;
        m_elementalChargeDecreaseTimer = m_elementalChargeInterval;
        m_elementalChargeDownCount++;
        m_elementalCharge -= m_elementalChargeDecrease * m_elementalChargeDownCount;
        if (m_elementalCharge <= 0)
        {
            (m_elementalCharge, m_elementalChargeDownCount) = (0, 0);
        }
        setElementalChargeBarAnim(m_elementalCharge, before);
    }
}

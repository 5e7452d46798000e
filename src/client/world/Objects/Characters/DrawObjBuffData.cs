namespace yxMobile;

/// <summary>One buff icon of a character.</summary>
public struct DrawObjBuffData
{
    public int m_iconNo;
}

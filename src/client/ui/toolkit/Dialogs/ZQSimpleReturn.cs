namespace yxMobile;

/// <summary>Hides a page and shows the one before. Its owner hears of it first.</summary>
public sealed class ZQSimpleReturn : Behaviour
{
    public Node? m_disableObj;
    public Node? m_returnEnableObj;
    public Node? m_owner;

    public void OnSimpleReturn()
    {
        if (m_owner.Live())
        {
            m_owner.Tell("OnEventSimpleReturn");
        }
        ZQUITools.SetObjActive(m_disableObj, false);
        ZQUITools.SetObjActive(m_returnEnableObj, true);
    }
}

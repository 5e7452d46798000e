namespace yxMobile;

/// <summary>Closes a page for good and shows the one before. Its owner hears of it first.</summary>
public sealed class ZQSimpleDestroy : Behaviour
{
    public Node? m_destroyObj;
    public Node? m_returnEnableObj;
    public Node? m_owner;

    public void OnSimpleDestroy() => Leave("OnEventSimpleDestroy");

    public void OnSimpleDestroyReturn() => Leave("OnEventSimpleDestroyReturn");

    private void Leave(string notice)
    {
        if (m_owner.Live())
        {
            m_owner.Tell(notice);
        }
        Scene.Destroy(m_destroyObj);
        m_destroyObj = null;
        ZQUITools.SetObjActive(m_returnEnableObj, true);
    }
}

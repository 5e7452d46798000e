namespace yxMobile;

/// <summary>The older view of the bag, which hears what its list reports.</summary>
public sealed partial class ItemWindowControl : BaseFrameBehaviour
{
    public bool isOpenMessageDialog => NotBuilt.Yet<bool>();

    public bool sellButtonTouchEnable
    {
        set => NotBuilt.Yet();
    }

    public void OnClickList(long itemId) => NotBuilt.Yet();

    public void OnClickLock(long itemId, bool check) => NotBuilt.Yet();

    public void OnClickRegist(long itemId, Node badge) => NotBuilt.Yet();

    public void OnClickCheckBox(int index, long itemId, bool check) => NotBuilt.Yet();
}

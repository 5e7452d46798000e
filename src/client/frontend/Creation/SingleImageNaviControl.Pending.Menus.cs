namespace yxMobile;

/// <summary>Pictures that explain a feature, as pages.</summary>
public sealed partial class SingleImageNaviControl : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/SingleImageNavi/SingleImageNavi";

    public void Init(List<int> naviIds, Action closeCallBack) => NotBuilt.Yet();
}

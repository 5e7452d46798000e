namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>What the camera has faded because it came too close: in normal play, and while a photo mode is open.</summary>
    public readonly List<Collider> m_fadeObjList = [], m_fadeObjListSW = [];
}

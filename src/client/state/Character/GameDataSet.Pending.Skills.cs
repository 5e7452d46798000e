namespace yxMobile;

public sealed partial class GameDataSet
{
    /// <summary>Counts the motions that the server has given the own character.</summary>
    public int m_myMotionChangedFromAkaeCount;
}

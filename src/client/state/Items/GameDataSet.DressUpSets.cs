namespace yxMobile;

/// <summary>The names of the sets of clothes, and the wait for a change to one.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The server changes a set; its window waits.</summary>
    public bool m_dressupApiCommunication;
    public int m_dressupApiResult;

    /// <summary>What the player calls each set.</summary>
    public readonly Dictionary<int, string> m_dressupSlotNameList = [];
}

namespace yxMobile;

/// <summary>The names of the sets of clothes, and the wait for a change to one.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The server changes a set; its window waits.</summary>
    public bool m_dressupApiCommunication { get; private set; }

    /// <summary>Below 0 for a failure.</summary>
    public int m_dressupApiResult { get; private set; }

    /// <summary>What the player calls each set.</summary>
    public readonly Dictionary<int, string> m_dressupSlotNameList = [];

    public void StartDressupApi() => m_dressupApiCommunication = true;

    public void EndDressupApi(int result) => (m_dressupApiCommunication, m_dressupApiResult) = (false, result);

    public void setDressupApiResult(int result) => m_dressupApiResult = result;
}

using System.Collections;

namespace yxMobile;

/// <summary>Tells the game server what became of each ad. While an ad covers the game, its reports wait.</summary>
public sealed partial class GameDataSet
{
    /// <summary>One list for each ad that is over. Main thread.</summary>
    private static readonly List<List<RewardAdDelaySendQueueData>> ms_mainLoopRewardAdSendList = [];

    public static void addMainLoopRewardAdSendList(List<RewardAdDelaySendQueueData> list) => ms_mainLoopRewardAdSendList.Add(list);

    /// <summary>Sends what waits, once the player is in the world. Every frame.</summary>
    public static void sendRewardAdDelayListProceed()
    {
        if (ms_mainLoopRewardAdSendList.Count == 0 || Connection.getState() != IRMQState.IRMQ_STATE_UP
            || !Connection.isWriteOk() || InstanceManager.Instance.getInstance<GameDataSet>(INSTANCEID.GAMEDATASET) is not { m_nowGameMode: GAMEMODE.MAIN })
        {
            return;
        }
        foreach (List<RewardAdDelaySendQueueData> list in ms_mainLoopRewardAdSendList)
        {
            SendOnMapRewardAdDelayList(list, nameof(sendRewardAdDelayListProceed));
        }
        ms_mainLoopRewardAdSendList.Clear();
    }

    /// <summary>Sends the reports of one ad in the order in which they happened. What the connection refuses is lost.</summary>
    /// <param name="from">Who asks.</param>
    public static void SendOnMapRewardAdDelayList(List<RewardAdDelaySendQueueData> list, string from)
    {
        list.Sort(static (a, b) => a.m_orderNo.CompareTo(b.m_orderNo));
        SendMessage? requests = list.Count > 0 ? Requests : null;
        foreach (RewardAdDelaySendQueueData report in list)
        {
            report.Send(requests);
        }
        list.Clear();
    }

    /// <summary>Sends the reports of one ad as soon as the connection takes them; gives them up when the session is lost.</summary>
    [Spare]
    public static IEnumerator SendOnMapRewardAdDelayList(List<RewardAdDelaySendQueueData> list)
    {
        while (true)
        {
            if (Connection.getState() == IRMQState.IRMQ_STATE_UP)
            {
                while (!Connection.isWriteOk())
                {
                    yield return null;
                }
                SendOnMapRewardAdDelayList(list, "coroutine");
                yield break;
            }
            if (Connection.getState() == IRMQState.IRMQ_STATE_SESSION_FAILED)
            {
                yield break;
            }
            yield return null;
        }
    }
}

using System.Collections;

namespace yxMobile;

/// <summary>One request at a time: it is sent, awaited, and its result is told.</summary>
public abstract partial class ShopWindow_Base
{
    private const int TIME_OUT = 30;

    private int m_npcId, m_VendorId;
    private NET_RESULT m_NetResult;

    /// <summary>The server's reason for a refusal; empty without one.</summary>
    private string m_NetResultMessage = "";

    public enum NET_RESULT
    {
        NO_SET, TIMEOUT, NG, OK
    }

    public void SetVenderId(int npcId, int vendorId) => (m_npcId, m_VendorId) = (npcId, vendorId);

    public void setNetResult(NET_RESULT result, string reason) => (m_NetResult, m_NetResultMessage) = (result, reason);

    /// <summary>Sends a command and shows what came of it. It ends when the player has closed the message.</summary>
    /// <param name="operation">The word for what the player does.</param>
    /// <param name="itemName">What a refusal may name.</param>
    protected IEnumerator Trade(int command, SendMessage.VendorCommandParam2[] what, string waitMessage, string operation, string itemName = "")
    {
        m_NetResult = NET_RESULT.NO_SET;
        Requests.clientVendorCommandNotify2(m_npcId, m_VendorId, command, what);
        Dialog_Wait wait = Dialog_Wait.CreateWindow(m_popupRoot);
        wait.SetLoopText(waitMessage);
        yield return TimeOutCounter();
        wait.Close();
        string text = m_NetResult switch
        {
            NET_RESULT.NG when m_NetResultMessage.Length > 0 => m_NetResultMessage.Replace("<ITEMNAME>", itemName),
            NET_RESULT.NG => Texts.SHOP_FAILED,
            NET_RESULT.OK => Texts.SHOP_THANKS,
            _ => Texts.SHOP_NO_ANSWER,
        };
        yield return Tell(text.Replace("<OPERATION>", operation), Texts.MES_INDEX_COMMON_CONFIRM_STR, isDone: m_NetResult == NET_RESULT.OK);
    }

    protected IEnumerator Tell(string text) => Tell(text, Texts.MES_INDEX_COMMON_CONFIRM_STR);

    private IEnumerator TimeOutCounter()
    {
        for (long start = JavaSystem.currentTimeMillisStatic(); m_NetResult == NET_RESULT.NO_SET;)
        {
            yield return null;
            if (m_NetResult == NET_RESULT.NO_SET && JavaSystem.currentTimeMillisStatic() - start >= TIME_OUT * 1000L)
            {
                m_NetResult = NET_RESULT.TIMEOUT;
            }
        }
    }
}

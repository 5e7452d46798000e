using System.Collections;
using static yxMobile.CVendorWindow;

namespace yxMobile;

/// <summary>One request at a time: it is sent, awaited, and its result is told.</summary>
public abstract partial class ShopWindow_Base
{
    /// <summary>A NET_RESULT constant of the vendor; null while none has come.</summary>
    private int? m_NetResult;

    /// <summary>The server's reason for a refusal; empty without one.</summary>
    private string m_NetResultMessage = "";

    /// <summary>A result has come that nobody waited for any more.</summary>
    private bool _isOutdated;

    /// <summary>Every command gets one, also when the server does not answer.</summary>
    public void setNetResult(int result, string reason) => (m_NetResult, m_NetResultMessage) = (result, reason);

    /// <summary>The player was told that there was no answer. What the bag and the purse hold may have changed.</summary>
    public void OnLateResult() => _isOutdated = true;

    /// <summary>Shows what the player has now.</summary>
    protected abstract void Renew();

    /// <summary>A dialog keeps what it was opened for: the window is renewed when it has closed.</summary>
    protected override void Frame()
    {
        base.Frame();
        if (_isOutdated && Focus)
        {
            _isOutdated = false;
            Renew();
        }
    }

    /// <summary>Sends a command and shows what came of it. It ends when the player has closed the message.</summary>
    /// <param name="operation">The word for what the player does.</param>
    /// <param name="itemName">What a refusal may name.</param>
    protected IEnumerator Trade(int command, SendMessage.VendorCommandParam2[] what, string waitMessage, string operation, string itemName = "")
    {
        m_NetResult = null;
        Game.m_vendorWindow.Send(command, what);
        Dialog_Wait wait = Dialog_Wait.CreateWindow(m_popupRoot);
        wait.SetLoopText(waitMessage);
        while (m_NetResult is null)
        {
            yield return null;
        }

        wait.Close();
        if (m_NetResult == NET_RESULT_OK)
        {
            Sounds.PlaySE(PlaySE_ID.ShopPayment);
        }

        string text = m_NetResult switch
        {
            NET_RESULT_NG when m_NetResultMessage.Length > 0 => m_NetResultMessage.Replace("<ITEMNAME>", itemName),
            NET_RESULT_NG => Texts.SHOP_FAILED,
            NET_RESULT_OK => Texts.SHOP_THANKS,
            _ => Texts.SHOP_NO_ANSWER,
        };
        yield return Tell(text.Replace("<OPERATION>", operation), Texts.MES_INDEX_COMMON_CONFIRM_STR, isDone: m_NetResult == NET_RESULT_OK);
    }

    protected IEnumerator Tell(string text) => Tell(text, Texts.MES_INDEX_COMMON_CONFIRM_STR);
}

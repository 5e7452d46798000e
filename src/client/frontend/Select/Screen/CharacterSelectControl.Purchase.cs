/*
 * Takes the player through buying a character slot, with balance and price read from the game each
 * time they are needed. OpenAddSlotWindow shows the offer and, without a connection, puts up a
 * wait message and lets Reconnect finish the job. OnAddSlotBuy sends the request, and
 * CloseAddSlotWindow refreshes the balance label and hands control back to CharacterSelect.
 */
using System.Collections;

namespace yxMobile;

/// <summary>Buying one more slot.</summary>
public sealed partial class CharacterSelectControl
{
    private readonly AddSlotWindow _purchase;

    private static long Balance => Game.m_myStatus.m_miniKxPoint.total;

    /// <summary>-1 when no slot is for sale.</summary>
    private long SlotPrice => CharacterSelect.getAddSlotId() is { } slot and not -1 ? Game.getCharacterSlotCost(slot) : -1;

    public void ShowMiniKxPoint(bool value)
    {
        _balance.SetShown(value && Game.enableCharacterAddSlot());
        SetMiniKxPoint();
    }

    public void SetMiniKxPoint() => m_miniKxPointLabel.Text = AddSlotWindow.Amount(Balance);

    public void OpenAddSlotWindow()
    {
        // A price of -1 means that there is nothing to offer, so the window stays shut.
        if (SlotPrice == -1)
        {
            return;
        }
        _purchase.Open(Balance, SlotPrice);
        if (!AutoSignIn.isConnected())
        {
            _purchase.ShowWait(Texts.SELECT_CONNECTING);
            // Goes on over later frames, so this method returns before the connection stands.
            Run(Reconnect());
        }
    }

    /// <param name="showKx">With the balance.</param>
    public void OpenAddSlotResultDialog(string message, bool showKx, bool showPrice) =>
        _purchase.ShowResult(message, showKx ? Balance : null, showPrice && SlotPrice != -1 ? SlotPrice : null);

    public void OnAddSlotBuy()
    {
        _purchase.ShowWait(Texts.SELECT_BUYING);
        CharacterSelect.clientCharacterSlotPurchaseRequest();
    }

    public void OnAddSlotBuyCancel() => OpenAddSlotResultDialog(Texts.SELECT_SLOT_CANCELLED, showKx: false, showPrice: false);

    public void CloseAddSlotWindow()
    {
        _purchase.Close();
        SetMiniKxPoint();
        CharacterSelect.OnAddCharaSlotResult();
    }

    private IEnumerator Reconnect()
    {
        OwnCharacters.startAutoConnect("ADDSLOT");
        while (!OwnCharacters.isAutoConnectError() && !AutoSignIn.isConnected())
        {
            yield return null;
        }
        if (OwnCharacters.isAutoConnectError())
        {
            OpenAddSlotResultDialog(Texts.SELECT_NOT_CONNECTED, showKx: false, showPrice: false);
        }
        else
        {
            // Balance and price are read again, so the offer shows them as they are after the
            // connection.
            _purchase.Open(Balance, SlotPrice);
        }
    }
}

/*
 * Carries a purchase from the Buy button to the server's answer. OnClickBuy turns away what cannot
 * go on and otherwise opens a confirmation, whose callback sends the request and puts up a wait
 * dialog. Two messages come back: the result only reports a failure, while the notification brings
 * the new balance and has the offers loaded again. SelectItem has to stay set until then, since
 * the kind that was bought is read from it and not from the message.
 */
namespace yxMobile;

/// <summary>Buying from the fund.</summary>
public sealed partial class GuildFundItemListWindow
{
    public void OnClickBuy()
    {
        if (SelectItem is not { } item)
        {
            return;
        }

        // This check comes first, so a member who is not the master gets the warning whatever is
        // chosen, even for a free icon.
        if (Game.m_myStatus.GetGuildMemberType() != PlayerDataSet.GuildMemberType.MASTER)
        {
            m_guildWindow.OpenResultDialogMessage01(Texts.MES_INDEX_GUILD_FUND_WARNING);
        }
        else if (item is { m_fundType: FundType.ChangeGuildIcon, m_miniKorb: 0 })
        {
            m_guildWindow.setWindow(GuildWindow.OpenMode.Info); // where icons are made
        }
        else if (item.m_fundType == FundType.ChangeGuildName && ObjectionToName() is { } objection)
        {
            m_guildWindow.OpenResultDialogMessage01(objection);
        }
        else
        {
            openFundConfirmDialog();
        }
    }

    public void openFundConfirmDialog()
    {
        if (SelectItem is not { } item)
        {
            return;
        }

        m_confirmDialog = GuildFundBuyConfirmDialog.Create(m_guildWindow.popupRoot);
        switch (item.m_fundType)
        {
            case FundType.AddMemberNum:
                // Info.memberMax is the limit as it stands and item.m_maxNum the one after the
                // purchase.
                m_confirmDialog.open(Texts.MES_INDEX_GUILD_FUND_ITEM_MEMBER_LABEL, Texts.MES_INDEX_GUILD_FUND_DIALOG_ADD_MEMBER,
                    Texts.MES_INDEX_GUILD_FUND_ITEM_MEMBER_LABEL2, Info.memberMax, item.m_maxNum, item.m_miniKorb, fundConfirmDialogCallback);
                break;
            case FundType.ADDSubMasterNum:
                m_confirmDialog.open(Texts.MES_INDEX_GUILD_FUND_ITEM_SUB_MUSTER_LABEL, Texts.MES_INDEX_GUILD_FUND_DIALOG_ADD_MEMBER,
                    Texts.MES_INDEX_GUILD_TOP_SUB_MASTER_LABEL, Info.subMasterMax, item.m_maxNum, item.m_miniKorb, fundConfirmDialogCallback);
                break;
            case FundType.ChangeGuildName:
                m_confirmDialog.open(Texts.MES_INDEX_GUILD_FUND_GUILD_NAME_LABEL, Texts.MES_INDEX_GUILD_FUND_DIALOG_GUILD_NAME,
                    Texts.MES_INDEX_GUILD_CREATE_NAME_LABEL, m_inputField.inputText, item.m_miniKorb, fundConfirmDialogCallback);
                break;
            case FundType.ChangeGuildIcon:
                m_confirmDialog.open(Texts.MES_INDEX_GUILD_FUND_ICON_LABEL, Texts.MES_INDEX_GUILD_FUND_DIALOG_ICON,
                    Texts.MES_INDEX_GUILD_FUND_ICON_WARNING02, item.m_miniKorb, fundConfirmDialogCallback);
                break;
        }
    }

    public void fundConfirmDialogCallback(bool ok)
    {
        if (!ok || SelectItem is not { } item)
        {
            return;
        }

        string newName = "";
        if (item.m_fundType == FundType.ChangeGuildName)
        {
            // The name is taken before the field is emptied: the request needs it now, and the
            // notification makes it the placeholder once the purchase has succeeded.
            newName = m_guildPlaceHolder = m_inputField.inputText;
            m_inputField.resetInputText();
        }

        Requests.clientGuildFundItemBuyRequest(Info.guildId, item.m_fundType, item.m_fundId, item.m_miniKorb, newName);
        m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_FUND_CONNECTING_BUY);
    }

    public void recvGuildFundItemBuyResult(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result != 1)
        {
            m_guildWindow.OpenFailedDialog(Texts.MES_INDEX_GACHA2_DESC_ERROR_NETWORKERROR, result);
        }
    }

    /// <summary>Notifies that something was bought from the guild's fund.</summary>
    public void recvGuildFundItemBuyNotyfy(BinaryAdapter body)
    {
        int result = body.readInt32();
        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(result);
            return;
        }

        // The balance stands behind an integer that is not used here, which must be skipped to
        // keep the reads in step.
        body.skipInt32();
        Info.guildMiniKorb = body.readInt64();
        m_guildMiniKorbLabel.Text = UIUtility.GetNumberInsertCommma(Info.guildMiniKorb);
        // Copied before the list is filled again, because setGuildFundPurchaseItemList sets
        // SelectItem to null and the closure below still needs the kind.
        FundType bought = SelectItem?.m_fundType ?? FundType.None;
        if (bought == FundType.ChangeGuildName)
        {
            m_inputField.placeHolder = m_guildPlaceHolder;
        }

        string message = bought switch
        {
            FundType.AddMemberNum => Texts.MES_INDEX_GUILD_FUND_ITEM_MEMBER_MSG,
            FundType.ADDSubMasterNum => Texts.MES_INDEX_GUILD_FUND_ITEM_SUB_MUSTER_MSG,
            FundType.ChangeGuildName => Texts.MES_INDEX_GUILD_FUND_DIALOG_NAME_CHANGE_OK,
            FundType.ChangeGuildIcon => Texts.MES_INDEX_GUILD_FUND_DIALOG_ICON_OK,
            _ => "",
        };
        // A kind without a message, such as None when nothing is chosen, gets no dialog and asks
        // for the offers at once.
        if (message.Length == 0)
        {
            AskAgain();
            return;
        }

        m_guildWindow.OpenResultDialogMessage01(message, () =>
        {
            AskAgain();
            if (bought == FundType.ChangeGuildIcon)
            {
                m_guildWindow.setWindow(GuildWindow.OpenMode.Info);
            }
        });
        // Takes away the footer with the Buy button until an offer is picked again.
        setFundTypeRightInfo(FundType.None);
    }

    private void AskAgain()
    {
        // Without the flag the next call would only refill the list from what is already known.
        isFundPurchaseItemUpdate = true;
        sendFundPurchaseItemListRequest();
    }

    /// <summary>
    /// Null means that the name will do. The comparison with the present name must stand before the
    /// plain Good arm, which would otherwise accept an unchanged name; Empty falls to the last arm.
    /// </summary>
    private string? ObjectionToName() => m_inputField.checktInputText() switch
    {
        GuildInputField.Check.Good when m_inputField.inputText == Info.guildName => Texts.MES_INDEX_GUILD_FUND_ERROR_NO_CHANGE,
        GuildInputField.Check.Good => null,
        GuildInputField.Check.TooLong => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_NAME_LENGTH,
        _ => Texts.MES_INDEX_GUILD_CREATE_ERROR_GUILD_NAME,
    };
}

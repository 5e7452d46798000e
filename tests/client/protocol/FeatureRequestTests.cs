/*
 * Pins the exact bytes of requests that SendMessage writes. Check runs one request and compares
 * the id and the body in hex with what the line recorded last; the strings are split where a field
 * ends. Numbers are big-endian, and most texts are a four-byte length followed by their bytes, so
 * "a" is 0000000161. Other tests make sure that a refused request leaves the line empty and the
 * numbering unchanged.
 */
using Xunit;
using yxMobile;
using static Wire.ProtocolIds;

namespace ClientTests;

/// <summary>Requests whose bytes are easy to get wrong.</summary>
public sealed class FeatureRequestTests : ProtocolBench
{
    [Fact]
    public void Chat_has_its_partner_behind_the_text_and_the_balloon_last()
    {
        Check(CL_CHAT_MESSAGE_REQUEST, "00000005" + "0000000161" + "0005", s => s.clientChatMessageRequest(5, "a"));
        Check(CL_CHAT_MESSAGE_REQUEST, "00000006" + "0000000161" + "00000009" + "0000000162" + "0000000163" + "0005",
            s => s.clientTellChatMessageRequest(6, "a", 9, "b", "c"));
        // An empty text is still written, as length 0. The two bytes 0005 end each of these chat
        // bodies and are not the first argument, which is 7 here.
        Check(CL_FIXEDCHAT_MESSAGE_ID_REQUEST, "00000007" + "00000000" + "00000003" + "0000000162" + "0000000163" + "0005",
            s => s.clientGuildFixedChatMessageIdRequest(7, 3, "", "b", "c"));
        Check(CL_JOINCHAT_MESSAGE_REQUEST, "00000002" + "01" + "0000000161" + "0005",
            s => s.clientJoinChatMessageRequest(2, "a", SendMessage.CLIENT_JOIN_CHAT_FLAG_USE_ONE_CHARACTER));
        // The arguments are 3 and 7, but 7 is written first.
        Check(CL_PLEMOTION_REQUEST, "0000000700000003", s => s.clientEmotionRequest(3, 7));
    }

    [Fact]
    public void A_report_needs_words()
    {
        Assert.False(Sender.clientReportViolatorRequest(7, "a", "b", ReportViolator.Reason.Bot, "", null));
        Assert.Empty(Line.Sent);
        // Null texts, also inside the list, are written as length 0, and the list keeps its count
        // of 2. The reason goes out as text, 16 bytes long, hence 00000010.
        Sender.clientReportViolatorRequest(7, null, null, ReportViolator.Reason.Personal_Request, "m", ["e", null]);
        Assert.StartsWith("00000007" + "00000000" + "00000000" + "00000010" + Convert.ToHexStringLower("personal_request"u8) + "000000016d"
            + "00000002" + "0000000165" + "00000000", Line.Last);
        // The time is made again for the comparison, so it must still read the same as when the
        // request was sent.
        Assert.EndsWith(Convert.ToHexStringLower(System.Text.Encoding.UTF8.GetBytes(zq3d.Utilzq3d.makeNowDateTimeString())), Line.Last);
    }

    [Fact]
    public void Lists_have_counts_of_different_sizes()
    {
        // Each entry is an item id of eight bytes and an amount of two: 5 with 2, then 6 with 3.
        const string two = "00000000000000050002" + "00000000000000060003";
        SendMessage.MoveStorageItemData[] three = [new(5, 2), new(6, 3), new(7, 4)];
        // Three entries are handed over with a count of 2, so the third is not sent. The first
        // argument, 9, goes last.
        Check(CL_SHARED_STORAGE_ITEM_COMMAND_REQUEST, "0000000100000002" + "0002" + "01" + two + "00000009",
            s => s.clientSharedStorageItemCommandRequest(9, 1, 2, three, 2, 1));
        Check(CL_POSTAL_STORAGE_ITEMLIST_REQUEST, "0000000100000002" + "0100" + "0000" + "00000009",
            s => s.clientPostalStorageItemListRequest(9, 1, 2, true, false, []));
        // Ids and amounts come in two parallel arrays and are written in pairs.
        Check(CL_BULK_ITEM_COMMAND_NOTIFY, "00000001" + "0002" + two,
            s => s.clientBulkItemCommandNotify(SendMessage.BULK_ITEM_COMMAND_ID_SELL, [5, 6], [2, 3]));
        // A null list is sent as a count of 0.
        Check(CL_SHORTCUT_V2_LIST_UPDATE, "00010203" + "0000", s => s.clientShortcutV2ListUpdate(1, 2, 3, null));
        // Here the count of the list and the amount of each item take four bytes instead of two.
        Check(CL_REINFORCE_REFINE_COMMAND_REQUEST, "0000000000000001" + "0000000000000002" + "00000001" + "000000000000000300000004",
            s => s.clientReinforceRefineCommandRequest(1, 2, [new(3, 4)]));
        Check(CL_VENDOR_COMMAND_NOTIFY2, "0000000200000003" + "00000001" + "00000002" + "0000000500000006" + "00000000" + "00000001",
            s => s.clientVendorCommandNotify2(1, 2, 3, [new() { m_intParams = [5, 6] }]));
        // This text is UTF-16 with the low byte first, and its length counts bytes: 4 for "ab".
        Check(CL_NPC_ACTION_SELSTART_EVENT_ID_STR, "0000000100000002" + "00000004" + "61006200", s => s.clientSendNPCActionSelect_EventIdStr(1, 2, "ab"));
        // Only the low byte of the last number is sent: 300 - 256 = 44, which is 2c.
        Check(CL_BOXGACHA_PLAY_REQUEST, "0000000167" + "00000000" + "2c", s => s.clientBoxGachaPlayRequest("g", 300));
        // The flag is written before the 3, the reverse of the argument order.
        Check(CL_REWARD_AD_WATCH_START_REQUEST, "00000002" + "0000000174" + "0000000172" + "0000000000000009" + "01" + "03",
            s => s.clientRewardAdWatchStartRequest(GameDataSet.RewardAdType.MKORB, "t", "r", 9, 3, true));
    }

    [Fact]
    public void Only_items_with_a_kit_are_repaired()
    {
        var full = new RepairItemDataSet();
        // Makes room for one kit, which the next call fills.
        full.Allocate(1);
        // In the body the last argument, 2, comes first, then the item id 5 and the 6. The set
        // without a kit adds no entry of its own.
        full.AddRepairItemDataSet(new() { lItemId = 5 }, 6, 2);
        Check(CL_REPAIR_ITEM_COMMAND_REQUEST2,
            "0001" + "0001" + "0000000000000000" + "00000000" + "0002" + "0000000000000005" + "00000006" + "00000009",
            s => s.clientRepairItemRequest2(9, [new(), full]));
    }

    [Fact]
    public void Exchanges_with_a_treasure_are_numbered()
    {
        Game.m_TreasureBoxSeqNo = 0;
        // Commands 2 and 4 take a new number, while command 1 goes out under the number of the
        // exchange before it.
        foreach ((int command, int number) in new[] { (2, 1), (1, 1), (4, 2) })
        {
            Check(CL_TREASURE_BOX_COMMAND_REQUEST, $"{command:x8}{number:x8}" + "0000000174" + "000000010000000200000003",
                s => s.clientTreasureBoxRequest(command, "t", 1, 2, 3));
        }
        Line.Takes = false;
        Assert.False(Sender.clientTreasureBoxRequest(2, "t", 1, 2, 3));
        // A request that the line refuses does not use up a number, so the next one sent would get
        // 3.
        Assert.Equal(2, Game.m_TreasureBoxSeqNo);
    }

    [Fact]
    public void What_cannot_be_right_is_not_sent()
    {
        // An old result is cleared even though the upgrade is then refused.
        Game.setSkillTreeResult(5);
        Assert.False(Sender.clientSkillTreeCommandRequest_Upgrade(1, 2, 3, 128));
        Assert.Equal(0, Game.m_skillTreeResult);
        // One entry with 0 makes the whole list fail; the valid one is not sent alone.
        Assert.False(Sender.clientSkillTreeCommandRequest_BulkUnlock(1, 2, [new(3, 1), new(4, 0)]));
        // The same status may not appear twice in a list.
        Assert.False(Sender.clientStatAllocationCommandRequest_BulkAddPoint(1, [new(PlayerDataSet.StatusId.STR, 1, 2), new(PlayerDataSet.StatusId.STR, 1, 3)]));
        Assert.False(Sender.clientStatAllocationCommandRequest_BulkAddPoint(1, [new(PlayerDataSet.StatusId.GUARD, 1, 2)]));
        Assert.False(Sender.clientBankCommandRequest(1, SendMessage.BankCommandId.CASH_IN, 0));
        // Covers the five refused calls above, so it must stay before the first Check.
        Assert.Empty(Line.Sent);
        Check(CL_STAT_ALLOCATION_COMMAND_REQUEST, "0000000100000004" + "00000001" + "00000001" + "00000000" + "000000050000000100000002",
            s => s.clientStatAllocationCommandRequest_BulkAddPoint(1, [new(PlayerDataSet.StatusId.DEX, 1, 2)]));
        // An amount of 0 is refused for CASH_IN but is normal for HISTORY.
        Check(CL_BANK_COMMAND_REQUEST, "00000003" + "0000000000000000" + "00000001", s => s.clientBankCommandRequest(1, SendMessage.BankCommandId.HISTORY, 0));
    }

    /// <summary>
    /// Looks only at the last message and ignores what the request returns. If nothing was sent, it
    /// compares with the message before, or throws if there is none.
    /// </summary>
    private void Check(int id, string body, Action<SendMessage> send)
    {
        send(Sender);
        Assert.Equal((id, body), (Line.LastId, Line.Last));
    }
}

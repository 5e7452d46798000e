/*
 * Sends the requests for two kinds of item draws: the general ones, and those from boxes whose
 * contents run out. A draw carries a transaction id chosen by the caller, and the same id is used
 * later to ask for the result again or to confirm it. The three box play overloads end in one
 * message. The bool results are those of Send, so they tell about the sending and not about the
 * draw.
 */
namespace yxMobile;

/// <summary>Draws of items.</summary>
public sealed partial class SendMessage
{
    public bool clientGachaInfoRequest(int reqNo, int gachaType, string gachaId, int debugResultCode) =>
        Begin(CL_ITEM_GACHA_INFO_REQUEST).Int32(reqNo).Int32(gachaType).Text(gachaId).Int32(debugResultCode).Send();

    /// <summary>
    /// Like the info request but without a gacha id, since it asks by type.
    /// </summary>
    public bool clientGachaListRequest(int reqNo, int gachaType, int debugResultCode) =>
        Begin(CL_ITEM_GACHA_LIST_REQUEST).Int32(reqNo).Int32(gachaType).Int32(debugResultCode).Send();

    /// <param name="transactionIdCl">The client's own name for this draw, so that it is never paid twice.</param>
    public bool clientGachaPlayRequest(int reqNo, int gachaType, string gachaId, int playMode, int playCount, bool useGeneralFreeTicket,
        string transactionIdCl, int debugResultCode) =>
        Begin(CL_ITEM_GACHA_PLAY_REQUEST).Int32(reqNo).Int32(gachaType).Text(gachaId).Int32(playMode).Int32(playCount).Text(transactionIdCl)
            .Int32(debugResultCode).Int32(useGeneralFreeTicket).Send();

    /// <summary>
    /// Begins like the play request, with number, type and gacha id. The debug code is last here,
    /// whereas the play request puts the free ticket flag after it.
    /// </summary>
    public bool clientGachaBonusGetItemRequest(int reqNo, int gachaType, string gachaId, string bonusGachaItemId, string transactionIdCl,
        int debugResultCode) =>
        Begin(CL_ITEM_GACHA_BONUS_GET_ITEM_REQUEST).Int32(reqNo).Int32(gachaType).Text(gachaId).Text(bonusGachaItemId).Text(transactionIdCl)
            .Int32(debugResultCode).Send();

    public bool clientGachaBadgeInfoRequest(string freePlayGachaId) => Begin(CL_ITEM_GACHA_BADGE_INFO_REQUEST).Text(freePlayGachaId).Send();

    /// <summary>
    /// The enum goes out as its number, so renumbering its members would change the message.
    /// </summary>
    public void clientGachaTutorilStatusResponse(GachaTutorialStatus.State state) => Begin(CL_GACHA_TUTORIAL_STATUS_RESPONSE).Int32((int)state).Send();

    // From boxes that grow empty

    public bool clientBoxGachaListRequest(string gachaId) => Begin(CL_BOXGACHA_LIST_REQUEST).Text(gachaId).Send();

    public bool clientBoxGachaDetailRequest(string gachaId) => Begin(CL_BOXGACHA_DETAIL_REQUEST).Text(gachaId).Send();

    /// <summary>
    /// The transaction id is written before the count, and the count as a Byte, so the order
    /// differs from the parameters.
    /// </summary>
    public bool clientBoxGachaPlayRequest(string gachaId, int count, string transactionId) =>
        Begin(CL_BOXGACHA_PLAY_REQUEST).Text(gachaId).Text(transactionId).Byte(count).Send();

    /// <summary>
    /// The type of the second argument picks the overload: an int is a number of draws, while a
    /// string is the transaction id of an earlier draw and goes out with a count of 0.
    /// </summary>
    public bool clientBoxGachaPlayRequest(string gachaId, int count) => clientBoxGachaPlayRequest(gachaId, count, "");

    /// <summary>Asks for the result of a draw again.</summary>
    public bool clientBoxGachaPlayRequest(string gachaId, string transactionId) => clientBoxGachaPlayRequest(gachaId, 0, transactionId);

    /// <summary>
    /// Must be given the transaction id that the draw was sent with, as nothing here remembers it.
    /// </summary>
    public bool clientBoxGachaResultConfirmed(string gachaId, string transactionId) =>
        Begin(CL_BOXGACHA_RESULT_CONFIRMED_REQUEST).Text(gachaId).Text(transactionId).Send();

    public bool clientBoxGachaAttentionConfirmed(string gachaId, int type) => Begin(CL_BOXGACHA_ATTENTION_CONFIRMED_REQUEST).Text(gachaId).Byte(type).Send();

    /// <summary>
    /// The closing 1 and 0 are fixed parts of the message; callers steer it only through the number
    /// and the mask.
    /// </summary>
    public bool clientBoxGachaReceiveBoxInfo(string gachaId, int reqNo, int mask) =>
        Begin(CL_BOXGACHA_RECEIVE_BOX_INFO_REQUEST).Text(gachaId).Int32(reqNo).Int32(mask).Byte(1).Byte(0).Send();

    public bool clientBoxGachaItemCommand(string gachaId, bool isExchange, Dictionary<int, int> itemList)
    {
        // The count is an Int16 and must match the pairs written below; an empty dictionary sends
        // 0 and no pairs.
        GameRequest request = Begin(CL_BOXGACHA_ITEM_COMMAND_REQUEST).Text(gachaId).Byte(isExchange).Int16(itemList.Count);
        // A dictionary promises no order, but each count follows its own item: 7 with 2 and 9 with
        // 1 may go out as 2, 7, 2, 9, 1.
        foreach ((int item, int count) in itemList)
        {
            request.Int32(item).Int32(count);
        }
        return request.Send();
    }

    public bool clientBoxGachaLeftInfoRequest(string gachaId) => Begin(CL_BOXGACHA_LEFT_INFO_REQUEST).Text(gachaId).Send();

    public bool clientBoxGachaBannerRequest() => Begin(CL_BOXGACHA_BANNER_REQUEST).Send();
}

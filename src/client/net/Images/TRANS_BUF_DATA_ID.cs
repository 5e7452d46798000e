/*
 * Numbers the kinds of record from 1, so the 0 that get_recv_data_id gives for a short transfer
 * matches none.
 */
namespace yxMobile;

/// <summary>What a coded image is about.</summary>
public static class TRANS_BUF_DATA_ID
{
    public const int TRANS_BUF_DATA_ID_DRAW_OBJECT = 1;
    public const int TRANS_BUF_DATA_ID_ITEM_LIST_NOTIFY = 2;
    public const int TRANS_BUF_DATA_ID_PLSTATUS_NOTIFY = 3;
    public const int TRANS_BUF_DATA_ID_PARTY_STATUS_NOTIFY = 4;
}

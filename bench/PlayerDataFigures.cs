using Server;
using util;
using Wire;
using yxMobile;
using zq3d;

namespace Bench;

/// <summary>What it costs to read the own status and a large bag.</summary>
internal sealed class PlayerDataFigures : Measurement
{
    private const int Items = 1000;

    public override void Run()
    {
        Status();
        Bag();
    }

    private static void Status()
    {
        // Every list is full, and every other byte is noise, which no run shortens.
        byte[] image = new byte[PLS12.PLS_TBUF_POS_SIZE];
        var random = new Random(1);
        for (int i = 1; i < image.Length; i += 2)
        {
            image[i] = (byte)random.Next(8);
        }
        new ByteWriter().I32(PLS12.PLS_TBUF_OFS_BUFFDETAIL_UN_MAX).Written.CopyTo(image.AsSpan(PLS12.PLS_TBUF_POS_BUFFDETAIL));
        new ByteWriter().U16(PLS12.PLS_TBUF_OFS_POTENTIALSKILL_UN_MAX).Written.CopyTo(image.AsSpan(PLS12.PLS_TBUF_POS_POTENTIAL_SKILL));
        ByteWriter message = new ByteWriter().I32(1);
        int opened = message.Open();
        CodedImage.Write(message, image, dataId: 3, wide: false, frame: 1);
        byte[] body = message.Close(opened).Written.ToArray();

        var status = new PlayerDataSet();
        var buffer = new TbxTransBuf();
        Tell("a whole status image, decoded and read", Time(() => status.SetStatusTransBuf12(body, body.Length, buffer, false)), "ms", "below 1");
    }

    private static void Bag()
    {
        const int clearList = 7, wholeItem = 1, count = 3;
        MessageWriter list = Head(counter: 1)
            .Medium("capacity", Items)
            .Medium("items", Items)
            .Medium("first record", 0)
            .Medium("end of the records", Items + 1)
            .Number("unused", 0)
            .Byte("operation", clearList);
        for (int id = 1; id <= Items; id++)
        {
            ItemRecord.Write(list.Byte("operation", wholeItem).Long("item", id), new Item(id, Catalogue.All[id % Catalogue.All.Count]));
        }
        MessageWriter change = Head(counter: 2).Byte("operation", count).Long("item", Items).Bytes("a count of 5", [4, 88, 0, 0, 0, 5, 0]);
        byte[] listBody = list.Raw.Written.ToArray(), changeBody = change.Raw.Written.ToArray();

        var sync = new SyncItemManager();
        SyncItemDataList box = sync.getSyncItemDataList(SyncItemManager.ItemListType.ITEM_LIST_ITEMBOX)!;
        void Receive(int id, byte[] body) => sync.recvMessage(id, new BinaryAdapter(body, 0, body.Length));
        double whole = Time(() => Receive(ProtocolIds.SV_SYNC_ITEMDATA_LIST_NOTIFY, listBody));
        Tell($"a bag of {box.getItemListNum()} items ({listBody.Length / 1000} kB)", whole, "ms", "below 1");
        double one = Time(() =>
        {
            Receive(ProtocolIds.SV_SYNC_ITEMDATA_OPERATION_NOTIFY, changeBody);
        });
        Tell("a change of one item in it", one, "ms");
    }

    private static MessageWriter Head(int counter) => new MessageWriter(new ByteWriter(), "en")
        .Number("unused", 0)
        .Byte("list", Server.Bag.Carried)
        .Number("request", 0)
        .Number("session", 1)
        .Number("send counter", counter)
        .Number("unused", 0);
}

namespace yxMobile;

/// <summary>Lists of the files that a login or a zone needs.</summary>
public sealed partial class RecvMessageAll
{
    public static ResourceIdDataSet[] analyzeResourceIdList(BinaryAdapter body)
    {
        var list = new ResourceIdDataSet[body.readCount(least: 4 + ResourceIdDataSet.HashSize + 4)];
        for (int i = 0; i < list.Length; i++)
        {
            list[i] = new(body.readStringS(), body.readMD5(), body.readInt32());
        }
        return list;
    }

    /// <summary>Later servers may add fields to each file.</summary>
    public static ResourceIdDataSet[] analyzeResourceIdList2(BinaryAdapter body)
    {
        var list = new ResourceIdDataSet[body.readCount(least: 4)];
        for (int i = 0; i < list.Length; i++)
        {
            BinaryAdapter.ChunkBlock chunk = body.chunkBlockStart();
            list[i] = new(body.readSz2(), body.readMD5(), body.readInt32());
            chunk.end();
        }
        return list;
    }
}

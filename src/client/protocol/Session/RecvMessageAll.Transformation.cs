/*
 * Decodes the block that says whether the player's character is transformed, and hands the outcome
 * to the game data. TakeTransformation cuts out the block, reads mode and counter, and calls
 * TakeShape only for mode 1. TakeShape fills the game's existing OwnShape in place and calls
 * TakeAttachments midway, since the attachments lie between the colours and the heights. The reads
 * follow the order on the wire, so none may be moved or dropped, even where the value is not kept.
 */
namespace yxMobile;

/// <summary>The player's character may have the shape of something else.</summary>
public sealed partial class RecvMessageAll
{
    private const int Transformed = 1;

    private static void TakeTransformation(GameDataSet game, BinaryAdapter body)
    {
        // With no block, or an empty one, ArriveTransformed is not called at all. A mode other
        // than 1 does call it, with false and the counter.
        if (body.leftSize() < 1 || body.readBin32() is not { Length: > 0 } bytes)
        {
            return;
        }
        var block = new BinaryAdapter(bytes, 0, bytes.Length);
        BinaryAdapter.ChunkBlock chunk = block.chunkBlockStart();
        int mode = block.readInt8();
        int counter = block.readUByte();
        if (mode == Transformed)
        {
            TakeShape(game, block);
        }
        game.ArriveTransformed(mode == Transformed, counter);
        chunk.end();
    }

    private static void TakeShape(GameDataSet game, BinaryAdapter block)
    {
        OwnShape shape = game.m_myModel;
        shape.Id = block.readInt32();
        shape.Scale = block.readInt32();
        shape.FaceNo = block.readInt32();
        shape.HairType = block.readInt32();
        shape.HairColor = block.readInt32();
        shape.SkinBaseColor = Graphics.getFloatColorOfColorABGR(block.readInt32());
        shape.SkinShadowColor = Graphics.getFloatColorOfColorABGR(block.readInt32());
        TakeAttachments(game, block);
        shape.NameHeight = block.readInt16();
        block.skipInt16(); // how high the camera aims
        block.skipInt16(); // and stands
        shape.Radius = block.readInt16();
        block.skipInt16(); // radius of effects
        shape.AddedBattleRadius = block.readInt16();
        game.m_myModelSize.set(block.readInt16(), block.readInt16(), block.readInt16());
        game.m_myModelCenter.set(block.readInt16(), block.readInt16(), block.readInt16());
        shape.HitEffectHeight = block.readInt16();
        game.setMyModel(shape);
    }

    private static void TakeAttachments(GameDataSet game, BinaryAdapter block)
    {
        // A count of -1 becomes 0: the array is still resized, to 0, and no attachment is read.
        int count = Math.Max((sbyte)0, block.readInt8());
        AttachData[] parts = game.ResizeMyModelAttach(count);
        for (int i = 0; i < count; i++)
        {
            // A slot that already holds an AttachData is reused and overwritten; only null slots
            // get a new one.
            AttachData part = parts[i] ??= new();
            BinaryAdapter.ChunkBlock chunk = block.chunkBlockStart();
            block.skipInt32();
            part.m_attachId = block.readInt32();
            part.m_modelId = block.readInt32();
            part.m_headFlag = block.readInt8();
            part.m_texId = block.readInt32();
            part.m_weaponType = block.readInt32();
            part.m_ugcResourceName = block.readSz2();
            chunk.end();
        }
    }
}

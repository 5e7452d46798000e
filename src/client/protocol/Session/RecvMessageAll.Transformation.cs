namespace yxMobile;

/// <summary>The player's character may have the shape of something else.</summary>
public sealed partial class RecvMessageAll
{
    private const int Transformed = 1;

    private static void TakeTransformation(GameDataSet game, BinaryAdapter body)
    {
        if (body.leftSize() < 1 || body.readBin32() is not { Length: > 0 } bytes)
        {
            return;
        }
        var block = new BinaryAdapter(bytes, 0, bytes.Length);
        BinaryAdapter.ChunkBlock chunk = block.chunkBlockStart();
        int mode = block.readInt8();
        game.m_myTransformModelCounter = block.readUByte();
        if (mode == Transformed)
        {
            TakeShape(game, block);
        }
        chunk.end();
    }

    private static void TakeShape(GameDataSet game, BinaryAdapter block)
    {
        game.m_myModelId = block.readInt32();
        game.m_myModelScale = block.readInt32();
        game.m_myModelFaceNo = block.readInt32();
        game.m_myModelHairType = block.readInt32();
        game.m_myModelHairColor = block.readInt32();
        game.m_myModelSkinBaseColor = Graphics.getFloatColorOfColorABGR(block.readInt32());
        game.m_myModelSkinShadowColor = Graphics.getFloatColorOfColorABGR(block.readInt32());
        TakeAttachments(game, block);
        game.m_myNameHeight = block.readInt16();
        game.m_myCamAtOfsY = block.readInt16();
        game.m_myCamLookOfsY = block.readInt16();
        game.m_myModelRadiusXZ = block.readInt16();
        game.m_myModelEffectRadiusXZ = block.readInt16();
        game.m_myModelAddBattleRadiusXZ = block.readInt16();
        game.m_myModelSize.set(block.readInt16(), block.readInt16(), block.readInt16());
        game.m_myModelCenter.set(block.readInt16(), block.readInt16(), block.readInt16());
        game.m_myHitEffectHeight = block.readInt16();
        game.m_myChangedModel = game.m_myTransformModelFlag = true;
    }

    private static void TakeAttachments(GameDataSet game, BinaryAdapter block)
    {
        int count = Math.Max((sbyte)0, block.readInt8());
        if (game.m_myModelAttach.Length != count)
        {
            game.m_myModelAttach = new AttachData[count];
        }
        for (int i = 0; i < count; i++)
        {
            AttachData part = game.m_myModelAttach[i] ??= new();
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

using static Wire.DOR9Index;

namespace yxMobile;

/// <summary>Takes what an image of the world tells of the player's own character into the game state.</summary>
internal static class OwnBlockReader
{
    /// <summary>The bits below it are an effect that the zone changes to.</summary>
    private const int ZoneEffectGiven = 1 << 28;
    private const int FuseFree = 1;

    public static void Read(ImageBlock from, RenewLayout layout, GameDataSet game)
    {
        game.m_myGMStatusFlags = from.I32(DOR_OFS_MYDATA_CLIENTGMSTATUSFLAGS);
        game.m_myTitle = from.Text(DOR_OFS_MYDATA_TITLE);
        game.setEnableFuseFree((from.I32(DOR_OFS_MYDATA_FLAG1) & FuseFree) != 0);
        if (from.I32(DOR_OFS_MYDATA_ZONE_EFFECT_ID) is var effect && (effect & ZoneEffectGiven) != 0)
        {
            game.setChangeZoneEffectId(effect & (ZoneEffectGiven - 1));
        }

        game.setJumpCounter(from.U8(DOR_OFS_MYDATA_JUMP_COUNTER));
        game.setMyMoveSpeedRate(from.U16(DOR_OFS_MYDATA_MOVE_SPEED_RATE));
        game.setMyJumpRate(from.U16(DOR_OFS_MYDATA_JUMP_RATE) / 100f);
        game.setMyGravityRate(from.U16(DOR_OFS_MYDATA_GRAVITY_RATE) / 100f);

        ReadModel(from, game);
        if (layout.HasOwnLooks)
        {
            ReadLooks(from, layout, game);
        }
    }

    private static void ReadModel(ImageBlock from, GameDataSet game)
    {
        game.m_myModelId = from.I32(DOR_OFS_MYDATA_MODEL_ID);
        game.m_myModelScale = (int)((from.U16(DOR_OFS_MYDATA_MODEL_SCALE) is var scale and not 0 ? scale
            : RenewRecordReader.FullScale) * GameDataSet.ms_characterScale);
        game.m_myModelSize.m_value = from.Size(DOR_OFS_MYDATA_MODEL_SIZE_X);
        game.m_myModelCenter.m_value = from.Size(DOR_OFS_MYDATA_MODEL_CENTER_X);
        game.m_myNameHeight = from.U16(DOR_OFS_MYDATA_NAME_HEIGHT);
        game.m_myHitEffectHeight = from.U16(DOR_OFS_MYDATA_MODEL_HIT_EFFECT_HEIGHT) is var height and not 0 ? height : game.m_myNameHeight / 2;
        game.m_myCamAtOfsY = from.I16(DOR_OFS_MYDATA_CAM_AT_OFS_Y);
        game.m_myCamLookOfsY = from.I16(DOR_OFS_MYDATA_CAM_LOOK_OFS_Y);

        game.m_myModelRadiusXZ = from.U16(DOR_OFS_MYDATA_MODEL_RADIUS_XZ);
        game.m_myModelEffectRadiusXZ = from.U16(DOR_OFS_MYDATA_MODEL_EFFECT_R_XZ);
        game.m_myModelAddBattleRadiusXZ = from.U16(DOR_OFS_MYDATA_MODEL_ADD_BTL_R_XZ);
        game.m_myModelBattleHitRadiusXZ = DrawObjectManagerObject.Scaled(game.m_myModelRadiusXZ + game.m_myModelAddBattleRadiusXZ, game.m_myModelScale);
    }

    private static void ReadLooks(ImageBlock from, RenewLayout layout, GameDataSet game)
    {
        bool transformed = from.Flag(DOR_OFS_MYDATA_TRANSFORM_MODEL_FLAG);
        int transformations = from.U8(DOR_OFS_MYDATA_TRANSFORM_MODEL_COUNTER);
        game.m_myChangedModel |= transformed != game.m_myTransformModelFlag || transformations != game.m_myTransformModelCounter;
        game.m_myTransformModelFlag = transformed;
        game.m_myTransformModelCounter = transformations;

        game.m_myModelFaceNo = from.U16(DOR_OFS_MYDATA_MODEL_FACE);
        game.m_myModelHairType = from.U16(DOR_OFS_MYDATA_MODEL_HAIR_TYPE);
        game.m_myModelHairColor = from.U16(DOR_OFS_MYDATA_MODEL_HAIR_COLOR);

        // The block has skin colours too, but those of the status count.
        game.m_myModelSkinBaseColor = game.m_mySkinBaseColor;
        game.m_myModelSkinShadowColor = game.m_mySkinShadowColor;

        int count = Math.Min(from.U8(DOR_OFS_MYDATA_ATTACH_NUM), DORA_ATTACH_MAX);
        if (game.m_myModelAttach.Length != count)
        {
            game.m_myModelAttach = new AttachData[count];
        }
        for (int i = 0; i < count; i++)
        {
            from.Entry(DOR_OFS_MYDATA_ATTACH_TOP, i, layout.AttachSize).ReadAttach(game.m_myModelAttach[i] ??= new(), layout);
        }
    }
}

/*
 * Copies the own block of an image into the game state, field by field, each found through the
 * runs of the layout. TakeImage calls Read between expand_tmp and release_tmp and before the
 * records are read, so these values stay even when the records prove incomplete. Model measures
 * come first; looks are then added to the same shape, but only for layouts that carry them.
 */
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
        game.setMyGMStatusFlags(from.I32(DOR_OFS_MYDATA_CLIENTGMSTATUSFLAGS));
        game.setMyTitle(from.Text(DOR_OFS_MYDATA_TITLE));
        game.setEnableFuseFree((from.I32(DOR_OFS_MYDATA_FLAG1) & FuseFree) != 0);
        // Without the marker bit the earlier zone effect stays. With it, the mask strips the
        // marker: 0x10000005 gives effect 5.
        if (from.I32(DOR_OFS_MYDATA_ZONE_EFFECT_ID) is var effect && (effect & ZoneEffectGiven) != 0)
        {
            game.setChangeZoneEffectId(effect & (ZoneEffectGiven - 1));
        }

        game.setJumpCounter(from.U8(DOR_OFS_MYDATA_JUMP_COUNTER));
        game.setMyMoveSpeedRate(from.U16(DOR_OFS_MYDATA_MOVE_SPEED_RATE));
        // Hundredths become a factor: 150 gives 1.5.
        game.setMyJumpRate(from.U16(DOR_OFS_MYDATA_JUMP_RATE) / 100f);
        game.setMyGravityRate(from.U16(DOR_OFS_MYDATA_GRAVITY_RATE) / 100f);

        ReadModel(from, game);
        if (layout.HasOwnLooks)
        {
            ReadLooks(from, layout, game);
        }
    }

    /// <summary>
    /// A scale of 0, also read where a layout lacks the field, counts as full scale, and a hit
    /// height of 0 as half the name height.
    /// </summary>
    private static void ReadModel(ImageBlock from, GameDataSet game)
    {
        int scale = from.U16(DOR_OFS_MYDATA_MODEL_SCALE), hitHeight = from.U16(DOR_OFS_MYDATA_MODEL_HIT_EFFECT_HEIGHT);
        OwnShape shape = game.m_myModel;
        shape.Id = from.I32(DOR_OFS_MYDATA_MODEL_ID);
        shape.Scale = (int)((scale != 0 ? scale : RenewRecordReader.FullScale) * GameDataSet.ms_characterScale);
        shape.NameHeight = from.U16(DOR_OFS_MYDATA_NAME_HEIGHT);
        shape.HitEffectHeight = hitHeight != 0 ? hitHeight : shape.NameHeight / 2;
        shape.Radius = from.U16(DOR_OFS_MYDATA_MODEL_RADIUS_XZ);
        shape.AddedBattleRadius = from.U16(DOR_OFS_MYDATA_MODEL_ADD_BTL_R_XZ);
        // Needs the radii and the scale set above, so it must come after them.
        shape.BattleHitRadius = DrawObjectManagerObject.Scaled(shape.Radius + shape.AddedBattleRadius, shape.Scale);
        game.setMyModel(shape);
        game.m_myModelSize.m_value = from.Size(DOR_OFS_MYDATA_MODEL_SIZE_X);
        game.m_myModelCenter.m_value = from.Size(DOR_OFS_MYDATA_MODEL_CENTER_X);
    }

    private static void ReadLooks(ImageBlock from, RenewLayout layout, GameDataSet game)
    {
        game.TransformMyModel(from.Flag(DOR_OFS_MYDATA_TRANSFORM_MODEL_FLAG), from.U8(DOR_OFS_MYDATA_TRANSFORM_MODEL_COUNTER));

        OwnShape shape = game.m_myModel;
        shape.FaceNo = from.U16(DOR_OFS_MYDATA_MODEL_FACE);
        shape.HairType = from.U16(DOR_OFS_MYDATA_MODEL_HAIR_TYPE);
        shape.HairColor = from.U16(DOR_OFS_MYDATA_MODEL_HAIR_COLOR);

        // The block has skin colours too, but those of the status count.
        (shape.SkinBaseColor, shape.SkinShadowColor) = (game.m_mySkinBaseColor, game.m_mySkinShadowColor);
        game.setMyModel(shape);

        // The cap keeps a larger count from reading past the list's last entry.
        int count = Math.Min(from.U8(DOR_OFS_MYDATA_ATTACH_NUM), DORA_ATTACH_MAX);
        AttachData[] parts = game.ResizeMyModelAttach(count);
        for (int i = 0; i < count; i++)
        {
            // Entries already there are reused, since ReadAttach overwrites all the fields it
            // knows; the step from one to the next is the layout's own size.
            from.Entry(DOR_OFS_MYDATA_ATTACH_TOP, i, layout.AttachSize).ReadAttach(parts[i] ??= new(), layout);
        }
    }
}

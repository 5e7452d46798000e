using System.Numerics;
using Wire;
using static Wire.DOR9Index;

namespace Server;

/// <summary>Everybody around a player, as one image. It always goes whole, because coded it is small.</summary>
internal sealed class WorldImage(Zone zone)
{
    private const int Percent = 100;
    private const int Frame = 1;

    /// <summary>Kinds of behaviour that the client knows.</summary>
    private const int Wanders = 2, Random = 7, Pursues = 6;

    private readonly byte[] _image = new byte[DOR_SIZE];
    private int _number;

    /// <param name="most">How many the client can show.</param>
    public void Send(Character to, int most)
    {
        Being[] near = [.. zone.All.Where(b => b != to && b is not Monster { IsAway: true }).OrderBy(to.Distance).Take(Math.Clamp(most, 0, DORC_CHARA_MAX))];
        string language = to.Player!.Language;
        Array.Clear(_image);
        _number++;
        var all = new ImageBytes(_image);
        Own(all, to);
        ImageBytes control = all.From(DOR_MYCHARA_SIZE);
        control.I32(DOR_OFS_CONTROL_DATA_SIZE, DOR_CONTROL_SIZE).I32(DOR_OFS_CONTROL_SEQNO, _number).I32(DOR_OFS_CONTROL_SERVER_TIME, (int)(zone.World.Time * 1000));
        ImageBytes head = control.From(DOR_CONTROL_SIZE);
        head.I32(DOR_OFS_CHARA_DATA_HEAD_SIZE, DOR_CHARA_HEAD_SIZE).I32(DOR_OFS_CHARA_DATA_BLOCK_SIZE, DORC_CHARA_MAX * DORC_ONE_SIZE)
            .I32(DOR_OFS_CHARA_DATA_ONE_SIZE, DORC_ONE_SIZE).I32(DOR_OFS_CHARA_MAX, DORC_CHARA_MAX).I32(DOR_OFS_CHARA_NUM, near.Length);
        for (int i = 0; i < near.Length; i++)
        {
            One(head.From(DOR_CHARA_HEAD_SIZE + i * DORC_ONE_SIZE).I32(DORC_OFS_SEQNO, _number).U16(DORC_OFS_LIST_IDX, i), near[i], language);
        }
        to.Player.Send(ProtocolIds.SV_DRAWOBJECTMANAGER_RENEWRESULT9, message => CodedImage.Write(message.Raw, _image, dataId: 1, wide: true, Frame));
    }

    private static void Own(ImageBytes own, Character me)
    {
        Attach(own.From(DOR_OFS_MYDATA_ATTACH_NUM), me);
        own.I32(DOR_OFS_MYDATA_DATA_SIZE, DOR_MYCHARA_SIZE).I32(DOR_OFS_MYDATA_MODEL_ID, me.Model).U16(DOR_OFS_MYDATA_MODEL_SCALE, Percent)
            .U16(DOR_OFS_MYDATA_NAME_HEIGHT, me.Height).U16(DOR_OFS_MYDATA_MODEL_RADIUS_XZ, me.Radius)
            .U16(DOR_OFS_MYDATA_MODEL_SIZE_X, me.Radius).U16(DOR_OFS_MYDATA_MODEL_SIZE_Y, me.Height).U16(DOR_OFS_MYDATA_MODEL_SIZE_Z, me.Radius)
            .U8(DOR_OFS_MYDATA_JUMP_COUNTER, me.Jumps).U16(DOR_OFS_MYDATA_MOVE_SPEED_RATE, Percent)
            .U16(DOR_OFS_MYDATA_JUMP_RATE, Percent).U16(DOR_OFS_MYDATA_GRAVITY_RATE, Percent).U16(DOR_OFS_MYDATA_MOVE_SPEED, me.Speed)
            .U16(DOR_OFS_MYDATA_MODEL_FACE, me.Look.Face).U16(DOR_OFS_MYDATA_MODEL_HAIR_TYPE, me.Look.Hair).U16(DOR_OFS_MYDATA_MODEL_HAIR_COLOR, me.Look.HairColour);
    }

    private static void One(ImageBytes one, Being being, string language)
    {
        const int Name = DORC_OFS_TITLE - DORC_OFS_NAME, NameId = DORC_OFS_EXTDATA_DEAD_DELETE_TIME - DORC_OFS_EXTDATA_NAMEID;
        Vector3 at = being.Position, goal = being.Goal;
        one.U16(DORC_OFS_GROUP_ID, being.Group).I32(DORC_OFS_CHARACTER_ID, being.Id).I32(DORC_OFS_MODEL_ID, being.Model).U16(DORC_OFS_MODEL_SCALE, Percent)
            .U16(DORC_OFS_NAME_HEIGHT, being.Height).U16(DORC_OFS_MODEL_RADIUS_XZ, being.Radius)
            .U16(DORC_OFS_MODEL_SIZE_X, being.Radius).U16(DORC_OFS_MODEL_SIZE_Y, being.Height).U16(DORC_OFS_MODEL_SIZE_Z, being.Radius)
            .Text(DORC_OFS_NAME, being.Name.In(language), Name).Text(DORC_OFS_EXTDATA_NAMEID, being.NameId, NameId)
            .U16(DORC_OFS_FACE, being.Look.Face).U16(DORC_OFS_HAIR_TYPE, being.Look.Hair).U16(DORC_OFS_HAIR_COLOR, being.Look.HairColour)
            .I32(DORC_OFS_SKIN_BASE_COLOR, Look.Skin).I32(DORC_OFS_SKIN_SHADOW_COLOR, Look.SkinShadow)
            .U16(DORC_OFS_CONDITION, being.IsDead ? 1 : 0).U16(DORC_OFS_LEVEL, being.Level).I32(DORC_OFS_EXTDATA_HP, being.Hp).I32(DORC_OFS_EXTDATA_HPMAX, being.MostHp)
            .I32(DORC_OFS_POS_X, (int)at.X).I32(DORC_OFS_POS_Y, (int)at.Y).I32(DORC_OFS_POS_Z, (int)at.Z).U16(DORC_OFS_ROTATE, being.Angle)
            .I32(DORC_OFS_MOVE_GOAL_X, (int)goal.X).I32(DORC_OFS_MOVE_GOAL_Y, (int)goal.Y).I32(DORC_OFS_MOVE_GOAL_Z, (int)goal.Z)
            .U16(DORC_OFS_SPEED, being.Speed).U16(DORC_OFS_JUMP_RATE, Percent).U16(DORC_OFS_GRAVITY_RATE, Percent)
            .U8(DORC_OFS_EXTDATA_AITYPE, Wanders).U8(DORC_OFS_EXTDATA_AIMODE, being.Target is null ? Random : Pursues);
        Attach(one.From(DORC_OFS_ATTACH_NUM), being);
        if (being.Target is { } target)
        {
            one.U8(DORC_OFS_EXTDATA_ATTACKMODE, 1).I32(DORC_OFS_EXTDATA_TARGET_GROUP_ID, target.Group).I32(DORC_OFS_EXTDATA_TARGET_CHARACTER_ID, target.Id)
                .I32(DORC_OFS_EXTDATA_HATE_GROUP_ID, target.Group).I32(DORC_OFS_EXTDATA_HATE_ID, target.Id);
        }
    }

    /// <param name="list">Begins with the count; the entries follow.</param>
    private static void Attach(ImageBytes list, Being being)
    {
        int count = 0;
        foreach (Worn worn in being.Wears.Take(DORA_ATTACH_MAX))
        {
            list.From(1 + count++ * DORA_ONE_SIZE).U16(DORA_OFS_EQUIP_POINT, worn.Attach).I32(DORA_OFS_MODEL_ID, worn.Model)
                .I32(DORA_OFS_TEXTURE_ID, worn.Texture).U16(DORA_OFS_WEAPON_TYPE, worn.WeaponType);
        }
        list.U8(0, count);
    }
}

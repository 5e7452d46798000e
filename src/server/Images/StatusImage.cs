using Wire;
using static Wire.PLS12;

namespace Server;

/// <summary>What a player's own character can do and how it is, as one image.</summary>
internal static class StatusImage
{
    /// <summary>Hunts a day that bring drops. This server does not count them.</summary>
    private const int DropLimit = 500;
    private const int Percent = 100, MoveSpeed = 140, StatusData = 3, Dead = 1;

    /// <summary>Nothing is sent while its player is away.</summary>
    public static void Send(Character me)
    {
        byte[] image = new byte[PLS_TBUF_POS_SIZE];
        var values = new ImageBytes(image);
        WriteIdentity(values, me);
        if (ChatGuild.Has(me))
        {
            values.Text(PLS_TBUF_POS_GUILD_ID, ChatGuild.Id, PLS_GUILD_ID_LENGTH)
                .Text(PLS_TBUF_POS_GUILD_NAME, ChatGuild.Name.In(me.Player?.Language ?? ""), PLS_GUILD_NAME_LENGTH);
        }
        WriteGrowth(values, me);
        WriteStrength(values, me);
        WriteMovement(values, me);
        WriteBuffs(values.From(PLS_TBUF_POS_BUFFDETAIL), me.State<Buffs>().All);
        values.I64(PLS_TBUF_POS_MINI_KORB_FREE, me.Belongings.Korb);
        values.I64(PLS_TBUF_POS_MINI_KORB_PAID, me.Belongings.PaidKorb);
        values.I32(PLS_TBUF_POS_MAGIC_TAIL, PLS_TBUF_MAGIC_TAIL);
        me.Player?.Send(ProtocolIds.SV_MY_PLSTATUS_NOTIFY12, to => to
            .Number("character", me.Id)
            .Block("image", block => CodedImage.Write(block.Raw, image, StatusData, wide: false, frame: 1)));
    }

    private static void WriteIdentity(ImageBytes values, Character me) => values
        .Text(PLS_TBUF_POS_NAME, me.Name.En, PLS_NAME_LENGTH)
        .Text(PLS_TBUF_POS_NAME_ID, me.NameId, PLS_NAME_ID_LENGTH)
        .Text(PLS_TBUF_POS_PLAYER_COMMENT, me.State<Profile>().Comment, PLS_PLAYER_COMMENT_LENGTH)
        .I32(PLS_TBUF_POS_SEX, me.Look.Sex)
        .I32(PLS_TBUF_POS_FACE, me.Look.Face)
        .I32(PLS_TBUF_POS_HAIRTYPE, me.Look.Hair)
        .I32(PLS_TBUF_POS_HAIRCOLOR, me.Look.HairColour)
        .I32(PLS_TBUF_POS_SKIN_BASE_COLOR, me.Look.Skin)
        .I32(PLS_TBUF_POS_SKIN_SHADOW_COLOR, me.Look.SkinShadow);

    private static void WriteGrowth(ImageBytes values, Character me) => values
        .I32(PLS_TBUF_POS_CLASS, me.Class)
        .I32(PLS_TBUF_POS_HAS_JOB_BIT, 1 << me.Class)
        .U8(PLS_TBUF_POS_JOB_LEVEL_NUM, me.Class + 1)
        .U8(PLS_TBUF_POS_JOB_LEVEL + me.Class, me.Level)
        .I32(PLS_TBUF_POS_LEVEL, me.Level)
        .I32(PLS_TBUF_POS_MAX_LEVEL, me.Level)
        .I32(PLS_TBUF_POS_CAP_LEVEL, Character.HighestLevel)
        .I32(PLS_TBUF_POS_EXP, me.Exp)
        .I32(PLS_TBUF_POS_NOWEXP, me.Exp)
        .I32(PLS_TBUF_POS_NEXTEXP, me.ExpLeft)
        .I32(PLS_TBUF_POS_NOW_SKILL_EXP, me.Exp)
        .I32(PLS_TBUF_POS_NEXT_SKILL_EXP, me.ExpLeft)
        .I32(PLS_TBUF_POS_USER_RANK_ID, 1)
        .I32(PLS_TBUF_POS_DROP_LIMIT_KILL_MAX, DropLimit)
        .I32(PLS_TBUF_POS_MENU_LEVEL, Guidance.MenuLevelOf(me).Level)
        .I32(PLS_TBUF_POS_MENU_SUB_LEVEL, Guidance.MenuLevelOf(me).SubLevel);

    private static void WriteStrength(ImageBytes values, Character me) => values
        .I32(PLS_TBUF_POS_HP, me.Hp)
        .I32(PLS_TBUF_POS_MAXHP, me.MostHp)
        .I32(PLS_TBUF_POS_MANA, me.Mp)
        .I32(PLS_TBUF_POS_MAXMANA, me.MostMp)
        .I32(PLS_TBUF_POS_ELEMENTAL_CHARGE_MAX, Charge.Most)
        .I32(PLS_TBUF_POS_STUFF, Percent)
        .I32(PLS_TBUF_POS_STUFF_MAX, Percent)
        .I32(PLS_TBUF_POS_CONDITION, me.IsDead ? Dead : 0)
        .I32(PLS_TBUF_POS_ATTACK, me.State<Buffs>().Attack(me.Attack))
        .I32(PLS_TBUF_POS_DEFENCE, me.State<Buffs>().Defence(me.Defence))
        .I32(PLS_TBUF_POS_MATK, me.Magic)
        .I32(PLS_TBUF_POS_STR, me.Attribute)
        .I32(PLS_TBUF_POS_VIT, me.Attribute)
        .I32(PLS_TBUF_POS_AGI, me.Attribute)
        .I32(PLS_TBUF_POS_INT, me.Attribute)
        .I32(PLS_TBUF_POS_MND, me.Attribute)
        .I32(PLS_TBUF_POS_DEX, me.Attribute);

    private static void WriteBuffs(ImageBytes list, IReadOnlyList<Buff> buffs)
    {
        list.I32(PLS_TBUF_OFS_BUFFDETAIL_COMMON_NUM, buffs.Count);
        foreach ((int index, Buff buff) in buffs.Index())
        {
            list.From(PLS_TBUF_OFS_BUFFDETAIL_B_TOP + index * PLS_TBUF_OFS_BUFFDETAIL_UN_SIZE)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_BUFF_ID, buff.Skill.Id)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_SKILL_ID, buff.Skill.Id)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_FLAGS, buff.EndsSoon ? 1 : 0)
                .U16(PLS_TBUF_OFS_BUFFDETAIL_UN_INCON_INDEX, buff.Skill.BuffIcon)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_BUFF_LINE, buff.Skill.Id);
        }
    }

    private static void WriteMovement(ImageBytes values, Character me) => values
        .I32(PLS_TBUF_POS_POS_X, (int)me.Position.X)
        .I32(PLS_TBUF_POS_POS_Y, (int)me.Position.Y)
        .I32(PLS_TBUF_POS_POS_Z, (int)me.Position.Z)
        .I32(PLS_TBUF_POS_JUMP_RATE, Percent)
        .I32(PLS_TBUF_POS_GRAVITY_RATE, Percent)
        .I32(PLS_TBUF_POS_MOVE_SPEED, MoveSpeed)
        .I32(PLS_TBUF_POS_ATK_R_SPD, Percent);
}

using Wire;
using static Wire.PLS12;

namespace Server;

/// <summary>What a player's own character can do and how it is, as one image.</summary>
internal static class StatusImage
{
    /// <summary>Opens all menus.</summary>
    private const int MenuLevel = 9;
    private const int Percent = 100;

    public static void Send(Character me)
    {
        byte[] image = new byte[PLS_TBUF_POS_SIZE];
        new ImageBytes(image)
            .I32(PLS_TBUF_POS_HP, me.Hp).I32(PLS_TBUF_POS_MAXHP, me.MostHp).I32(PLS_TBUF_POS_MANA, me.Mp).I32(PLS_TBUF_POS_MAXMANA, me.Mp)
            .I32(PLS_TBUF_POS_LEVEL, me.Level).I32(PLS_TBUF_POS_MAX_LEVEL, me.Level).I32(PLS_TBUF_POS_CONDITION, me.IsDead ? 1 : 0)
            .I32(PLS_TBUF_POS_EXP, me.Exp).I32(PLS_TBUF_POS_NOWEXP, me.Exp).I32(PLS_TBUF_POS_NEXTEXP, me.ExpLeft)
            .Text(PLS_TBUF_POS_NAME, me.Name.En, PLS_NAME_LENGTH).Text(PLS_TBUF_POS_NAME_ID, me.NameId, PLS_NAME_ID_LENGTH)
            .I32(PLS_TBUF_POS_CLASS, me.Class).I32(PLS_TBUF_POS_SEX, me.Look.Sex).I32(PLS_TBUF_POS_FACE, me.Look.Face)
            .I32(PLS_TBUF_POS_HAIRTYPE, me.Look.Hair).I32(PLS_TBUF_POS_HAIRCOLOR, me.Look.HairColour)
            .I32(PLS_TBUF_POS_SKIN_BASE_COLOR, me.Look.Skin).I32(PLS_TBUF_POS_SKIN_SHADOW_COLOR, me.Look.SkinShadow)
            .I32(PLS_TBUF_POS_ATTACK, me.Attack).I32(PLS_TBUF_POS_DEFENCE, me.Defence)
            .I32(PLS_TBUF_POS_STR, 4 + me.Level).I32(PLS_TBUF_POS_VIT, 4 + me.Level).I32(PLS_TBUF_POS_AGI, 4 + me.Level)
            .I32(PLS_TBUF_POS_INT, 4 + me.Level).I32(PLS_TBUF_POS_MND, 4 + me.Level).I32(PLS_TBUF_POS_DEX, 4 + me.Level)
            .I32(PLS_TBUF_POS_POS_X, (int)me.Position.X).I32(PLS_TBUF_POS_POS_Y, (int)me.Position.Y).I32(PLS_TBUF_POS_POS_Z, (int)me.Position.Z)
            .I32(PLS_TBUF_POS_MENU_LEVEL, MenuLevel).I32(PLS_TBUF_POS_JUMP_RATE, Percent).I32(PLS_TBUF_POS_GRAVITY_RATE, Percent)
            .I32(PLS_TBUF_POS_MOVE_SPEED, 140).I32(PLS_TBUF_POS_ATK_R_SPD, Percent).I32(PLS_TBUF_POS_MAGIC_TAIL, PLS_TBUF_MAGIC_TAIL);
        me.Player!.Send(ProtocolIds.SV_MY_PLSTATUS_NOTIFY12, to => to
            .Number("character", me.Id)
            .Block("image", block => CodedImage.Write(block.Raw, image, dataId: 3, wide: false, frame: 1)));
    }
}

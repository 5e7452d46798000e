/*
 * Builds one fixed-size image of a character's own state and sends it to the player who plays it.
 * Send makes a zero-filled array, hands it to one writer after another through ImageBytes, then
 * encodes the whole into a single message. The writers share nothing but that array, and each
 * fills its own fields. A field that a writer skips therefore stays 0, which is how "no guild" or
 * "no quest followed" reaches the client. Buffs and potentials are lists, so their writers get a
 * view that begins at the list.
 */
using Wire;
using static Wire.PLS12;

namespace Server;

/// <summary>What a player's own character can do and how it is, as one image.</summary>
internal static class StatusImage
{
    /// <summary>Hunts a day that bring drops. Here the later ones bring some too.</summary>
    private const int DropLimit = 500;
    /// <summary>
    /// The kill count goes out in hundredths while its maximum goes out plain: 7 kills are written
    /// as 700, and 620 kills are first held to 500 and then written as 50000.
    /// </summary>
    private const int KillInHundredths = 100;
    /// <summary>
    /// StatusData is the data id given to the encoder, and Dead is the value of the condition
    /// field. The other two are plain amounts for fields that are the same for every character
    /// here.
    /// </summary>
    private const int Percent = 100, MoveSpeed = 140, StatusData = 3, Dead = 1;

    /// <summary>
    /// Sixteen set bits, whichever classes exist. The mask for skill trees in WritePoints is
    /// instead added up from the classes that there are.
    /// </summary>
    private const int AllClasses = 0xFFFF;

    /// <summary>From strength to dexterity: the value, its part without points, the points, and those that the server would give.</summary>
    private static readonly (int Value, int Base, int Spent, int Better)[] s_attributes =
    [
        (PLS_TBUF_POS_STR, PLS_TBUF_POS_STR_STPT_BASE, PLS_TBUF_POS_STR_ST_POINT, PLS_TBUF_POS_STR_ST_BETTER_POINT),
        (PLS_TBUF_POS_VIT, PLS_TBUF_POS_VIT_STPT_BASE, PLS_TBUF_POS_VIT_ST_POINT, PLS_TBUF_POS_VIT_ST_BETTER_POINT),
        (PLS_TBUF_POS_INT, PLS_TBUF_POS_INT_STPT_BASE, PLS_TBUF_POS_INT_ST_POINT, PLS_TBUF_POS_INT_ST_BETTER_POINT),
        (PLS_TBUF_POS_MND, PLS_TBUF_POS_MND_STPT_BASE, PLS_TBUF_POS_MND_ST_POINT, PLS_TBUF_POS_MND_ST_BETTER_POINT),
        (PLS_TBUF_POS_AGI, PLS_TBUF_POS_AGI_STPT_BASE, PLS_TBUF_POS_AGI_ST_POINT, PLS_TBUF_POS_AGI_ST_BETTER_POINT),
        (PLS_TBUF_POS_DEX, PLS_TBUF_POS_DEX_STPT_BASE, PLS_TBUF_POS_DEX_ST_POINT, PLS_TBUF_POS_DEX_ST_BETTER_POINT),
    ];

    /// <summary>
    /// The character has a single resistance, and WriteValues copies it to each of these places.
    /// </summary>
    private static readonly int[] s_resistances =
    [
        PLS_TBUF_POS_RST_SLEEP, PLS_TBUF_POS_RST_STUN, PLS_TBUF_POS_RST_POISON, PLS_TBUF_POS_RST_SILENCE, PLS_TBUF_POS_RST_ROOT,
        PLS_TBUF_POS_RST_SNARE, PLS_TBUF_POS_RST_STONE,
    ];

    /// <summary>Nothing is sent while its player is away.</summary>
    public static void Send(Character me)
    {
        // The player is needed for more than sending: its language picks the guild name and its
        // world the address of the guild icon.
        if (me.Player is not { } player)
        {
            return;
        }

        // A new array for each message starts as zeros, so nothing of an earlier state can show
        // through in fields that are skipped below.
        byte[] image = new byte[PLS_TBUF_POS_SIZE];
        // ImageBytes is a struct around a reference to the array. Copies passed to the writers all
        // write to the same image, so what they return can be dropped.
        var values = new ImageBytes(image);
        WriteIdentity(values, me);
        // Without a guild these fields keep their zeros, and a text whose count is 0 is an empty
        // one.
        if (Guilds.Of(me) is { } guild)
        {
            // Each length includes the two bytes of the count, so a field of 34 bytes would hold
            // at most 32 bytes of UTF-8. The number of letters can be lower, as a Japanese letter
            // usually takes three bytes.
            values.Text(PLS_TBUF_POS_GUILD_ID, guild.Id, PLS_GUILD_ID_LENGTH)
                .Text(PLS_TBUF_POS_GUILD_NAME, guild.Name.In(player.Language), PLS_GUILD_NAME_LENGTH)
                .Text(PLS_TBUF_POS_GUILD_ICON_URL, GuildIcon.AddressOf(guild.Icon, player.World), PLS_GUILD_ICON_URL_LENGTH)
                .I32(PLS_TBUF_POS_GUILD_MEMBER_TYPE, (int)Guilds.RoleOf(me))
                .I32(PLS_TBUF_POS_GUILD_MEMBER_NUM, guild.Members.Count)
                .I32(PLS_TBUF_POS_GUILD_MEMBER_MAX, guild.MostMembers);
        }
        WriteGrowth(values, me);
        WriteJobs(values, me);
        WriteStrength(values, me);
        WriteValues(values, me);
        WritePoints(values, me);
        WriteRates(values, me);
        WriteMovement(values, me);
        WriteTracking(values, me);
        // From moves the start, so this writer and the next use offsets counted from the beginning
        // of their list. The other writers use offsets from the beginning of the image.
        WritePotentials(values.From(PLS_TBUF_POS_POTENTIAL_SKILL), me);
        WriteBuffs(values.From(PLS_TBUF_POS_BUFFDETAIL), me.State<Buffs>().All);
        values.I64(PLS_TBUF_POS_MINI_KORB_FREE, me.Belongings.Korb);
        values.I64(PLS_TBUF_POS_MINI_KORB_PAID, me.Belongings.PaidKorb);
        values.I32(PLS_TBUF_POS_MAGIC_TAIL, PLS_TBUF_MAGIC_TAIL);
        player.Send(ProtocolIds.SV_MY_PLSTATUS_NOTIFY12, to => to
            .Number("character", me.Id)
            .Block("image", block => CodedImage.Write(block.Raw, image, StatusData, wide: false, frame: 1)));
    }

    /// <summary>
    /// The name is always the English one, while the title follows the player's language. This
    /// writer gets only the character, so it looks the language up again.
    /// </summary>
    private static void WriteIdentity(ImageBytes values, Character me) => values
        .Text(PLS_TBUF_POS_NAME, me.Name.En, PLS_NAME_LENGTH)
        .Text(PLS_TBUF_POS_NAME_ID, me.NameId, PLS_NAME_ID_LENGTH)
        .Text(PLS_TBUF_POS_DESIGNATION, me.Title.In(me.Player?.Language ?? ""), PLS_DESIGNATION_LENGTH)
        .Text(PLS_TBUF_POS_PLATFORM_ACCOUNT_ID, me.AccountId, PLS_PLATFORM_ACCOUNT_ID_LENGTH)
        .Text(PLS_TBUF_POS_PLATFORM_VIEW_ID, me.ViewId, PLS_PLATFORM_VIEW_ID_LENGTH)
        .Text(PLS_TBUF_POS_MYPAGE_AVATAR_IMG_URL, Portrait.AddressOf(me), PLS_MYPAGE_AVATAR_IMG_URL_LENGTH)
        .Text(PLS_TBUF_POS_PLAYER_COMMENT, me.State<Profile>().Comment, PLS_PLAYER_COMMENT_LENGTH)
        .I32(PLS_TBUF_POS_SEX, me.Look.Sex)
        .I32(PLS_TBUF_POS_FACE, me.Look.Face)
        .I32(PLS_TBUF_POS_HAIRTYPE, me.Look.Hair)
        .I32(PLS_TBUF_POS_HAIRCOLOR, me.Look.HairColour)
        .I32(PLS_TBUF_POS_SKIN_BASE_COLOR, me.Look.Skin)
        .I32(PLS_TBUF_POS_SKIN_SHADOW_COLOR, me.Look.SkinShadow);

    /// <summary>
    /// Jobs are numbered from 0, and the number serves both as a bit in the mask and as an index in
    /// the table of levels.
    /// </summary>
    private static void WriteJobs(ImageBytes values, Character me)
    {
        // At least one job has to come back, because Max below throws on an empty array.
        int[] played = [.. me.State<Jobs>().Played(me)];
        // Adding the bits equals combining them as long as no job comes twice. For the jobs 0 and
        // 3 the mask is 1 + 8 = 9, and the table is said to be 4 long, the highest job plus one,
        // not the 2 jobs played.
        values.I32(PLS_TBUF_POS_HAS_JOB_BIT, played.Sum(static job => 1 << job)).U8(PLS_TBUF_POS_JOB_LEVEL_NUM, played.Max() + 1);
        foreach (int job in played)
        {
            // One byte for each job. Jobs in a gap, such as 1 and 2 in the example above, keep
            // level 0.
            values.U8(PLS_TBUF_POS_JOB_LEVEL + job, me.State<Jobs>().LevelOf(me, job));
        }
    }

    /// <summary>
    /// One level and one experience count feed several fields: the level also serves as skill rank
    /// and maximum level, and the experience also as skill experience. A change to how either is
    /// counted shows in all of them.
    /// </summary>
    private static void WriteGrowth(ImageBytes values, Character me) => values
        .I32(PLS_TBUF_POS_CLASS, me.Class)
        .I32(PLS_TBUF_POS_SKILL_RANK, me.Level)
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
        .I32(PLS_TBUF_POS_MONSTER_KILL_COUNT, Math.Min(DayRecord.Of(me).Kills, DropLimit) * KillInHundredths)
        .I32(PLS_TBUF_POS_MENU_LEVEL, Guidance.MenuLevelOf(me).Level)
        .I32(PLS_TBUF_POS_MENU_SUB_LEVEL, Guidance.MenuLevelOf(me).SubLevel);

    /// <summary>
    /// The condition is 1 for the dead and 0 for everybody else. The two STUFF fields are fixed at
    /// 100 of 100, so the client sees that gauge full.
    /// </summary>
    private static void WriteStrength(ImageBytes values, Character me) => values
        .I32(PLS_TBUF_POS_HP, me.Hp)
        .I32(PLS_TBUF_POS_MAXHP, me.MostHp)
        .I32(PLS_TBUF_POS_MANA, me.Mp)
        .I32(PLS_TBUF_POS_MAXMANA, me.MostMp)
        .I32(PLS_TBUF_POS_ELEMENTAL_CHARGE_MAX, Charge.Most)
        .I32(PLS_TBUF_POS_STUFF, Percent)
        .I32(PLS_TBUF_POS_STUFF_MAX, Percent)
        .I32(PLS_TBUF_POS_CONDITION, me.IsDead ? Dead : 0);

    /// <summary>
    /// Of these values only attack and defence pass through the buffs. A buff that should change
    /// another value needs its own step here to show.
    /// </summary>
    private static void WriteValues(ImageBytes values, Character me)
    {
        Strength strength = me.Strength;
        Buffs buffs = me.State<Buffs>();
        // The two fields ending in PS carry what passive skills add, summed apart from the totals;
        // with no such skill the sum is 0. One critical value serves both physical and magic hits.
        values.I32(PLS_TBUF_POS_ATTACK, buffs.Attack(strength.Attack))
            .I32(PLS_TBUF_POS_ATK_PS, Passive.Of(me).Sum(static skill => skill.Attack))
            .I32(PLS_TBUF_POS_DEFENCE, buffs.Defence(strength.Defence))
            .I32(PLS_TBUF_POS_DEF_PS, Passive.Of(me).Sum(static skill => skill.Defence))
            .I32(PLS_TBUF_POS_MATK, strength.Magic)
            .I32(PLS_TBUF_POS_HEAL, strength.Healing)
            .I32(PLS_TBUF_POS_AVOID, strength.Avoidance)
            .I32(PLS_TBUF_POS_HIT, strength.Accuracy)
            .I32(PLS_TBUF_POS_PCRIT_RATE, strength.Criticals)
            .I32(PLS_TBUF_POS_MCRIT_RATE, strength.Criticals)
            .I32(PLS_TBUF_POS_RST_CRITICAL, strength.CriticalResistance);
        foreach (int place in s_resistances)
        {
            values.I32(place, strength.Resistance);
        }
    }

    /// <summary>
    /// Arrays from three sources are read with the same index, so the rows of s_attributes, the
    /// spent points and the better points must keep one order: strength is 0, dexterity is 5.
    /// </summary>
    private static void WritePoints(ImageBytes values, Character me)
    {
        AttributePoints points = me.State<AttributePoints>();
        // The spread that the server would give depends on the class alone, not on what the
        // character has spent. It must have an entry for each of the six attributes.
        int[] better = CharacterClass.Of(me.Class).Better;
        // Index pairs each row with its position, and that position is the attribute number used
        // in the calls below.
        foreach ((int attribute, (int value, int born, int spent, int wanted)) in s_attributes.Index())
        {
            // The value is asked for in tenths, while the points are written as they are. BaseOf
            // takes no attribute, so the part without points is the same in all six rows.
            values.I32(value, me.Strength.InTenths(attribute))
                .I32(born, AttributePoints.BaseOf(me))
                .I32(spent, points.SpentBy(me)[attribute])
                .I32(wanted, better[attribute]);
        }
        // Skill points are those of the current class only. The last mask has one bit for each
        // class: ids 0, 1 and 2 would give 1 + 2 + 4 = 7. Ids must differ and stay below 32, since
        // a shift of an int by 32 lands on bit 0 again.
        values.I32(PLS_TBUF_POS_TOTAL_ST_POINT, AttributePoints.TotalOf(me))
            .I32(PLS_TBUF_POS_LEFT_ST_POINT, points.LeftOf(me))
            .I32(PLS_TBUF_POS_TOTAL_SKILL_ST_POINT, SkillTree.TotalOf(me, me.Class))
            .I32(PLS_TBUF_POS_LEFT_SKILL_ST_POINT, me.State<SkillTree>().LeftOf(me, me.Class))
            .I32(PLS_TBUF_POS_CLASS_SAMODE_STATUS, AllClasses)
            .I32(PLS_TBUF_POS_CLASS_SAMODE_SKILL_TREE, CharacterClass.All.Sum(static job => 1 << job.Id));
    }

    /// <summary>With these the client foresees what points and equipment will change.</summary>
    private static void WriteRates(ImageBytes values, Character me) => values
        .I32(PLS_TBUF_POS_CAL_LEVEL_HP, Strength.HpOfLevel)
        .I32(PLS_TBUF_POS_CAL_JOB_HP_RATE, Strength.HpRate)
        .I32(PLS_TBUF_POS_CAL_JOB_MP_RATE, Strength.MpRate)
        .I32(PLS_TBUF_POS_CAL_AVOID_RATE, Strength.AvoidRate)
        .I32(PLS_TBUF_POS_CAL_CRITICAL_HIT_RATE, Strength.CriticalRate)
        .I32(PLS_TBUF_POS_CAL_CRITICAL_MAGIC_RATE, Strength.CriticalRate)
        .I32(PLS_TBUF_POS_CAL_ADJUST_STR_RATE, Strength.StrengthRate)
        .I32(PLS_TBUF_POS_CAL_EQUIP_WEAPON_ATK, me.Strength.WeaponAttack)
        .I32(PLS_TBUF_POS_CAL_EQUIP_WEAPON_MATK, me.Strength.WeaponMagic)
        .I32(PLS_TBUF_POS_CAL_LEVEL_DEFENCE, me.Level)
        .I32(PLS_TBUF_POS_CAL_JOB_DEFENCE_RATE, Strength.DefenceRate);

    /// <summary>
    /// The count and the entries come from the same list, so they agree. An empty list writes just
    /// a count of 0.
    /// </summary>
    private static void WriteBuffs(ImageBytes list, IReadOnlyList<Buff> buffs)
    {
        list.I32(PLS_TBUF_OFS_BUFFDETAIL_COMMON_NUM, buffs.Count);
        foreach ((int index, Buff buff) in buffs.Index())
        {
            // Entry 2 begins two entry sizes after the top. The skill's id fills the buff, skill
            // and line fields alike, so two buffs of one skill carry equal ids.
            list.From(PLS_TBUF_OFS_BUFFDETAIL_B_TOP + index * PLS_TBUF_OFS_BUFFDETAIL_UN_SIZE)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_BUFF_ID, buff.Skill.Id)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_SKILL_ID, buff.Skill.Id)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_FLAGS, buff.EndsSoon ? 1 : 0)
                .U16(PLS_TBUF_OFS_BUFFDETAIL_UN_INCON_INDEX, buff.Skill.BuffIcon)
                .I32(PLS_TBUF_OFS_BUFFDETAIL_UN_BUFF_LINE, buff.Skill.Id);
        }
    }

    private static void WritePotentials(ImageBytes list, Character me)
    {
        string language = me.Player?.Language ?? "";
        // Items without a released power give null, and OfType drops those. Five items in use with
        // two powers make a count of 2 and entries 0 and 1, with no gaps between them.
        ItemPower[] released = [.. me.Bag.InUse.Select(ItemPower.ReleasedIn).OfType<ItemPower>()];
        list.U16(PLS_TBUF_OFS_POTENTIALSKILL_COMMON_NUM, released.Length);
        foreach ((int index, ItemPower power) in released.Index())
        {
            // The equip flag is always 1, because the list is drawn only from items in use.
            list.From(PLS_TBUF_OFS_POTENTIALSKILL_E_TOP + index * PLS_TBUF_OFS_POTENTIALSKILL_UN_SIZE)
                .Text(PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_NAME, power.Name.In(language), PLS_POTENTIAL_SKILL_NAME_LENGTH)
                .Text(PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_EXPOSITION, power.About.In(language), PLS_POTENTIAL_SKILL_EXPOSITION_LENGTH)
                .I32(PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_ICON_ID, power.Icon)
                .I32(PLS_TBUF_OFS_POTENTIALSKILL_UN_SKILL_ID, power.Potential)
                .U8(PLS_TBUF_OFS_POTENTIALSKILL_UN_EQUIP_FLAG, 1);
        }
    }

    /// <summary>
    /// With no quest followed the whole tracking part stays 0.
    /// </summary>
    private static void WriteTracking(ImageBytes values, Character me)
    {
        if (Quests.Followed(me) is { } quest && me.Player is not null)
        {
            // The place is known even when there is no target. Group and id are then 0, and the
            // position still leads the player.
            Tracking way = Tracking.Of(me, quest);
            // Only X and Z are sent, as two neighbouring ints, without the height. The casts cut
            // towards zero: 12.9 becomes 12 and -12.9 becomes -12.
            values.I32(PLS_TBUF_TRACKING_QUEST_ID, quest.Id)
                .I32(PLS_TBUF_TRACKING_TARGET_GROUP_ID, way.Target?.Group ?? 0)
                .I32(PLS_TBUF_TRACKING_TARGET_CHARACTER_ID, way.Target?.Id ?? 0)
                .I32(PLS_TBUF_TRACKING_TARGET_POS, (int)way.Place.Position.X)
                .I32(PLS_TBUF_TRACKING_TARGET_POS + sizeof(int), (int)way.Place.Position.Z);
        }
    }

    /// <summary>
    /// Positions lose their fraction here. Jump and gravity are fixed at 100 percent and the speed
    /// at 140, so this image does not follow changes of a character's speed.
    /// </summary>
    private static void WriteMovement(ImageBytes values, Character me) => values
        .I32(PLS_TBUF_POS_POS_X, (int)me.Position.X)
        .I32(PLS_TBUF_POS_POS_Y, (int)me.Position.Y)
        .I32(PLS_TBUF_POS_POS_Z, (int)me.Position.Z)
        .I32(PLS_TBUF_POS_JUMP_RATE, Percent)
        .I32(PLS_TBUF_POS_GRAVITY_RATE, Percent)
        .I32(PLS_TBUF_POS_MOVE_SPEED, MoveSpeed)
        .I32(PLS_TBUF_POS_ATK_R_SPD, Percent);
}

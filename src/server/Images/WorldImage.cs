/*
 * Builds and sends the picture that one character has of its surroundings. The image is laid out
 * as the character's own block, a control block, a header and then one equal slot for each being
 * nearby. Send chooses the beings, nearest first, and runs the slot writers over each; many fields
 * depend on who is looking, so the image is made anew for each receiver. One buffer serves all
 * calls on an instance: it is cleared at the start, and a message must be encoded before the next
 * Send begins.
 */
using System.Numerics;
using Wire;
using static Wire.DOR9Index;

namespace Server;

/// <summary>Everybody around a player, as one image. It always goes whole, because coded it is small.</summary>
internal sealed class WorldImage(Zone zone)
{
    private const int Percent = 100;
    private const int Frame = 1;

    // Kinds and modes of behaviour that the client knows
    private const int Watcher = 0, Wanderer = 2;
    /// <summary>
    /// Beings that are not monsters get Watches. For monsters ModeOf picks one of the other three.
    /// </summary>
    private const int Watches = 4, Pursues = 6, Wanders = 7, FollowsWay = 11;

    /// <summary>
    /// Values of the condition field, which otherwise holds the posture of an emote.
    /// </summary>
    private const int Dead = 1, Casts = 0x200;
    /// <summary>
    /// Boss goes into the first field of state flags, TakesHelp and CanBeAttacked into the second,
    /// so their bits are not to be mixed.
    /// </summary>
    private const int Boss = 0x1000000, BossMusic = 2, TakesHelp = 0x20, CanBeAttacked = 0x8;

    /// <summary>Hit points with which the client shows a character fall.</summary>
    private const int Falls = -1, NoIcon = 255, InParty = 1;

    /// <summary>
    /// Reused to spare an allocation of the full size for each message. Calls to Send on one
    /// instance must therefore not overlap.
    /// </summary>
    private readonly byte[] _image = new byte[DOR_SIZE];
    /// <summary>
    /// Counts the images sent by this instance to anybody, so one receiver may see numbers skipped.
    /// The first image has number 1.
    /// </summary>
    private int _number;

    /// <param name="most">How many the client can show.</param>
    public void Send(Character to, int most)
    {
        // Chests that are gone for this player may still stand there for others, so they are left
        // out here and not taken from the zone.
        HashSet<int> gone = to.State<OpenedChests>().Gone;
        // Left out are the receiver, who has a block of its own, travellers shown to somebody
        // else, monsters that are away and chests already gone. Sorting by distance comes before
        // Take, so that the farthest are dropped. The clamp keeps the slots within the image: a
        // negative number gives none, and one above DORC_CHARA_MAX gives DORC_CHARA_MAX.
        Being[] near = [.. zone.All.Where(b => b != to && (b is not Traveller { ShownTo: { } one } || one == to) && b is not Monster { IsAway: true } && !(b is TreasureChest && gone.Contains(b.Id))).OrderBy(to.Distance).Take(Math.Clamp(most, 0, DORC_CHARA_MAX))];
        // Guild, hate and last line are written only for beings that have them, and slots past the
        // last being not at all. Without clearing, values from the previous receiver would stay
        // there.
        Array.Clear(_image);
        _number++;
        var all = new ImageBytes(_image);
        WriteOwn(all, to);
        int time = unchecked((int)(long)(zone.World.Time * 1000)); // starts over after 50 days: clients only look whether it has changed
        // The calls return the view they were made on, so control still begins at its own block
        // after the writes, and the header can be found from it.
        ImageBytes control = all.From(DOR_MYCHARA_SIZE)
            .I32(DOR_OFS_CONTROL_DATA_SIZE, DOR_CONTROL_SIZE)
            .I32(DOR_OFS_CONTROL_SEQNO, _number)
            .I32(DOR_OFS_CONTROL_SERVER_TIME, time);
        // The sizes and the maximum describe the full table and do not change. Only
        // DOR_OFS_CHARA_NUM tells how many slots are filled.
        ImageBytes head = control.From(DOR_CONTROL_SIZE)
            .I32(DOR_OFS_CHARA_DATA_HEAD_SIZE, DOR_CHARA_HEAD_SIZE)
            .I32(DOR_OFS_CHARA_DATA_BLOCK_SIZE, DORC_CHARA_MAX * DORC_ONE_SIZE)
            .I32(DOR_OFS_CHARA_DATA_ONE_SIZE, DORC_ONE_SIZE)
            .I32(DOR_OFS_CHARA_MAX, DORC_CHARA_MAX)
            .I32(DOR_OFS_CHARA_NUM, near.Length);
        for (int i = 0; i < near.Length; i++)
        {
            // Slot 0 follows the header directly, and slot 2 lies two slot sizes further. All the
            // slot writers count their offsets from the start of this view.
            ImageBytes slot = head.From(DOR_CHARA_HEAD_SIZE + i * DORC_ONE_SIZE)
                .I32(DORC_OFS_SEQNO, _number)
                .U16(DORC_OFS_LIST_IDX, i);
            WriteLooks(slot, near[i], to);
            WriteWay(slot, near[i]);
            WriteFight(slot, near[i], to);
            WriteBuffs(slot, near[i].State<Buffs>().All);
            WriteLastLine(slot, near[i], to);
        }
        // The character must have a player here, as WriteOwn already needs its language. This
        // message is coded with wide set, unlike the status image, so the two calls are not
        // interchangeable.
        to.Player!.Send(ProtocolIds.SV_DRAWOBJECTMANAGER_RENEWRESULT9, message => CodedImage.Write(message.Raw, _image, dataId: 1, wide: true, Frame));
    }

    private static void WriteOwn(ImageBytes own, Character me)
    {
        // The width of the title is the distance to the next field, so a long title is cut before
        // it can run into the model id.
        own.I32(DOR_OFS_MYDATA_DATA_SIZE, DOR_MYCHARA_SIZE)
            .Text(DOR_OFS_MYDATA_TITLE, me.Title.In(me.Player!.Language), width: DOR_OFS_MYDATA_MODEL_ID - DOR_OFS_MYDATA_TITLE)
            .I32(DOR_OFS_MYDATA_MODEL_ID, me.Model)
            .U16(DOR_OFS_MYDATA_MODEL_SCALE, Percent)
            .U16(DOR_OFS_MYDATA_NAME_HEIGHT, me.Height)
            .U16(DOR_OFS_MYDATA_MODEL_RADIUS_XZ, me.Radius)
            .U16(DOR_OFS_MYDATA_MODEL_EFFECT_R_XZ, me.Radius)
            .U8(DOR_OFS_MYDATA_JUMP_COUNTER, me.Jumps)
            .U16(DOR_OFS_MYDATA_MOVE_SPEED_RATE, Percent)
            .U16(DOR_OFS_MYDATA_JUMP_RATE, Percent)
            .U16(DOR_OFS_MYDATA_GRAVITY_RATE, Percent)
            .U16(DOR_OFS_MYDATA_MOVE_SPEED, me.Speed)
            .U16(DOR_OFS_MYDATA_MODEL_FACE, me.Look.Face)
            .U16(DOR_OFS_MYDATA_MODEL_HAIR_TYPE, me.Look.Hair)
            .U16(DOR_OFS_MYDATA_MODEL_HAIR_COLOR, me.Look.HairColour);
        // A radius of 30 and a height of 180 give 60, 180, 60 for the box and 30, 0, 30 for the
        // feet. The middle 0 is not written but left from the clearing.
        WriteBox(own.From(DOR_OFS_MYDATA_MODEL_SIZE_X), me);
        WriteWorn(own.From(DOR_OFS_MYDATA_ATTACH_NUM), me);
    }

    /// <summary>
    /// Names, titles and guild names are in the language of the viewer, not of the being.
    /// </summary>
    private static void WriteLooks(ImageBytes slot, Being being, Character viewer)
    {
        // Text widths are again distances between neighbouring offsets. The block status, the
        // quest mark and the model of a chest depend on the viewer, so two players can get
        // different values for the same being. Only villagers can have a quest mark; others get 0.
        slot.U16(DORC_OFS_GROUP_ID, being.Group)
            .I32(DORC_OFS_CHARACTER_ID, being.Id)
            .Text(DORC_OFS_NAME, being.Name.In(viewer.Player!.Language), width: DORC_OFS_TITLE - DORC_OFS_NAME)
            .Text(DORC_OFS_TITLE, being.Title.In(viewer.Player.Language), width: DORC_OFS_FACE - DORC_OFS_TITLE)
            .Text(DORC_OFS_EXTDATA_NAMEID, being.NameId, width: DORC_OFS_EXTDATA_DEAD_DELETE_TIME - DORC_OFS_EXTDATA_NAMEID)
            .U8(DORC_OFS_EXTDATA_USER_BLOCK_STATUS, BlockedAccounts.Has(viewer, being) ? 1 : 0)
            .U16(DORC_OFS_LEVEL, being.Level)
            .U8(DORC_OFS_EXTDATA_MINIMAP_ICON_ID, MapMarks.Of(being))
            .U8(DORC_OFS_EXTDATA_QUEST_ICON, being is Villager villager ? Quests.MarkOf(viewer, villager) : 0)
            .I32(DORC_OFS_MODEL_ID, being is TreasureChest chest ? chest.ModelFor(viewer) : being.Model)
            .U16(DORC_OFS_MODEL_SCALE, Percent)
            .U16(DORC_OFS_NAME_HEIGHT, being.Height)
            .U16(DORC_OFS_MODEL_RADIUS_XZ, being.Radius)
            .U16(DORC_OFS_MODEL_EFFECT_R_XZ, being.Radius)
            .U16(DORC_OFS_FACE, being.Look.Face)
            .U16(DORC_OFS_HAIR_TYPE, being.Look.Hair)
            .U16(DORC_OFS_HAIR_COLOR, being.Look.HairColour)
            .I32(DORC_OFS_SKIN_BASE_COLOR, being.Look.Skin)
            .I32(DORC_OFS_SKIN_SHADOW_COLOR, being.Look.SkinShadow);
        slot.Text(DORC_OFS_EXTDATA_PLATFORM_ACCOUNT_ID, being.AccountId, PLS12.PLS_PLATFORM_ACCOUNT_ID_LENGTH)
            .Text(DORC_OFS_EXTDATA_PLATFORM_VIEW_ID, being.ViewId, PLS12.PLS_PLATFORM_VIEW_ID_LENGTH);
        // Beings without a guild keep zeros in these fields.
        if (Guilds.Of(being) is { } guild)
        {
            slot.Text(DORC_OFS_GUILD_ID, guild.Id, width: DORC_OFS_GUILD_NAME - DORC_OFS_GUILD_ID)
                .Text(DORC_OFS_GUILD_NAME, guild.Name.In(viewer.Player!.Language), width: DORC_OFS_GUILD_ICON_URL - DORC_OFS_GUILD_NAME)
                .Text(DORC_OFS_GUILD_ICON_URL, GuildIcon.AddressOf(guild.Icon, being.Zone.World), width: DORC_OFS_EXTDATA_PVP_TEAM_ID - DORC_OFS_GUILD_ICON_URL);
        }
        WriteBox(slot.From(DORC_OFS_MODEL_SIZE_X), being);
        WriteWorn(slot.From(DORC_OFS_ATTACH_NUM), being);
    }

    private static void WriteWay(ImageBytes slot, Being being)
    {
        // Position and goal are both sent, so that the client can move the being between two
        // images.
        WritePlace(slot.From(DORC_OFS_POS_X), being.Position);
        WritePlace(slot.From(DORC_OFS_MOVE_GOAL_X), being.Goal);
        // Only characters have a jump count, and only monsters a mode that changes.
        slot.U16(DORC_OFS_ROTATE, being.Angle)
            .U16(DORC_OFS_SPEED, being.Speed)
            .U16(DORC_OFS_JUMP_RATE, Percent)
            .U16(DORC_OFS_GRAVITY_RATE, Percent)
            .U8(DORC_OFS_EXTDATA_JUMP_COUNTER, being is Character character ? character.Jumps : 0)
            .U8(DORC_OFS_EXTDATA_NON_INTERVAL_MOVE_MODE, 1) // nobody pauses on the way here, so nobody may in the client
            .U8(DORC_OFS_EXTDATA_AITYPE, being is Monster ? Wanderer : Watcher)
            .U8(DORC_OFS_EXTDATA_AIMODE, being is Monster beast ? ModeOf(beast) : Watches);
    }

    /// <summary>A client leads whoever is after its player, in a straight line. Where that is not clear, or leads nowhere, the goals here count.</summary>
    private static int ModeOf(Monster beast) => beast.Target is null ? Wanders : beast.HasClearWay && !beast.MakesRoom ? Pursues : FollowsWay;

    private static void WriteFight(ImageBytes slot, Being being, Character viewer)
    {
        // Death goes before casting, and casting before posture. The hit points of the dead have
        // two steps: 0 while Falling says that a fall is due, then -1, with which the client shows
        // it. A living being sends its real hit points.
        slot.U16(DORC_OFS_CONDITION, being.IsDead ? Dead : being.State<Casting>().Skill is null ? being.State<EmoteState>().Posture : Casts)
            .I32(DORC_OFS_EXTDATA_STATE_FLAGS2, being.Group switch { Being.Players => TakesHelp, Being.Monsters => CanBeAttacked, _ => 0 })
            .I32(DORC_OFS_EXTDATA_HP, !being.IsDead ? being.Hp : being.Zone.World.Feature<Falling>().IsDue(being) ? 0 : Falls)
            .U8(DORC_OFS_EXTDATA_SMALLEMOTION, NoIcon)
            .U8(DORC_OFS_EXTDATA_PARTYSTATE, Party.Of(being) is null ? 0 : InParty)
            .I32(DORC_OFS_EXTDATA_HPMAX, being.MostHp)
            .U8(DORC_OFS_EXTDATA_ATTACKMODE, being is Monster { Target: not null } or Character { Fights: true } ? 1 : 0)
            .I32(DORC_OFS_EXTDATA_TARGET_GROUP_ID, being.Target?.Group ?? 0)
            .I32(DORC_OFS_EXTDATA_TARGET_CHARACTER_ID, being.Target?.Id ?? 0);
        // Hate is written only while the monster has a target. The rank is that of the viewer, so
        // each player reads its own place in the list.
        if (being is Monster { Target: { } hated } beast)
        {
            slot.I32(DORC_OFS_EXTDATA_HATE_GROUP_ID, hated.Group)
                .I32(DORC_OFS_EXTDATA_HATE_ID, hated.Id)
                .I32(DORC_OFS_EXTDATA_HATE_TARGET_NUM, beast.Hate.Count)
                .I32(DORC_OFS_EXTDATA_HATE_RANKING, beast.Hate.RankOf(viewer));
        }
        // This case and the next write the whole field and do not add bits to it. A being that
        // needs both flags would have to get them in one value.
        if (being is TreasureChest)
        {
            slot.I32(DORC_OFS_EXTDATA_STATE_FLAGS, TreasureChest.StateFlag);
        }
        if (being is Monster { Kind.IsBoss: true })
        {
            slot.I32(DORC_OFS_EXTDATA_STATE_FLAGS, Boss).U8(DORC_OFS_EXTDATA_BATTLE_BGM, BossMusic);
        }
    }

    private static void WriteBuffs(ImageBytes slot, IReadOnlyList<Buff> buffs)
    {
        // The first number is the room in the slot, the second how many entries are used.
        slot.U16(DORC_OFS_BUFF_LIST_MAX, DORB_LIST_MAX).U16(DORC_OFS_BUFF_LIST_NUM, buffs.Count);
        foreach ((int index, Buff buff) in buffs.Index())
        {
            // The icon takes four bytes here but two in the status image, so the entry layouts
            // cannot be shared.
            slot.From(DORC_OFS_BUFF_LIST_TOP + index * DORB_ONE_SIZE)
                .I32(DORB_OFS_ICON_NO, buff.Skill.BuffIcon)
                .I32(DORB_OFS_BUFF_ID, buff.Skill.Id)
                .I32(DORB_OFS_SKILL_ID, buff.Skill.Id);
        }
    }

    /// <summary>For a player who was not there to hear it.</summary>
    private static void WriteLastLine(ImageBytes slot, Being being, Character listener)
    {
        // A line is added only if this listener is one it reaches. Otherwise the number and the
        // text stay 0.
        if (being.LastLine is { } line && line.Reaches(listener))
        {
            // The number, time and place are those kept with the line, not those of this image, so
            // sending it again does not make it a new line. The text is cut where the colour field
            // begins.
            slot.I32(DORC_OFS_EXTDATA_CHATLOG_ID, line.Number)
                .U16(DORC_OFS_EXTDATA_CHATLOG_MSGTYPE, (int)line.Said.Kind)
                .I32(DORC_OFS_EXTDATA_CHATLOG_BALLOON_TYPE, SpokenLine.PlainBalloon)
                .U16(DORC_OFS_EXTDATA_CHATLOG_SHOW_SEC, line.Said.Seconds)
                .U16(DORC_OFS_EXTDATA_CHATLOG_POS_X, (int)line.Place.X)
                .U16(DORC_OFS_EXTDATA_CHATLOG_POS_Z, (int)line.Place.Z)
                .U16(DORC_OFS_EXTDATA_CHATLOG_RANGE, SpokenLine.Range)
                .I32(DORC_OFS_EXTDATA_CHATLOG_TIME, line.Time)
                .I32(DORC_OFS_EXTDATA_CHATLOG_COLOR, line.Colour)
                .Text(DORC_OFS_EXTDATA_CHATLOG_MSG, line.Said.Text.In(listener.Player!.Language),
                width: DORC_OFS_EXTDATA_CHATLOG_COLOR - DORC_OFS_EXTDATA_CHATLOG_MSG);
        }
    }

    /// <summary>
    /// Three ints in twelve bytes, cut towards zero: (10.7, -3.2, 5) becomes 10, -3, 5.
    /// </summary>
    private static void WritePlace(ImageBytes at, Vector3 place) => at.I32(0, (int)place.X).I32(4, (int)place.Y).I32(8, (int)place.Z);

    /// <summary>The size of the box around the model, then where in the box its feet are.</summary>
    private static void WriteBox(ImageBytes at, Being being) =>
        at.U16(0, 2 * being.Radius).U16(2, being.Height).U16(4, 2 * being.Radius).From(6).U16(0, being.Radius).U16(4, being.Radius);

    /// <param name="list">Begins with the count; the entries follow.</param>
    private static void WriteWorn(ImageBytes list, Being being)
    {
        int count = 0;
        // Take keeps the entries within their table. What is worn beyond DORA_ATTACH_MAX is not
        // shown.
        foreach (Worn worn in being.Wears.Take(DORA_ATTACH_MAX))
        {
            // The 1 steps over the count byte. The count rises after its use, so the first entry
            // is at 1 and the second at 1 + DORA_ONE_SIZE.
            list.From(1 + count++ * DORA_ONE_SIZE)
                .U16(DORA_OFS_EQUIP_POINT, worn.Attach)
                .I32(DORA_OFS_MODEL_ID, worn.Model)
                .U8(DORA_OFS_MODEL_HEAD_FLAG, worn.HeadFlag)
                .I32(DORA_OFS_TEXTURE_ID, worn.Texture)
                .U16(DORA_OFS_WEAPON_TYPE, worn.WeaponType);
        }
        // Written last, because the number is known only after the loop.
        list.U8(0, count);
    }
}

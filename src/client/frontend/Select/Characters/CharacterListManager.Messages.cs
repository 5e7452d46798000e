namespace yxMobile;

/// <summary>Reads the list out of the server's messages. What is missing at their end reads as 0.</summary>
public sealed partial class CharacterListManager
{
    /// <summary>Bytes of the least that an entry can have.</summary>
    private const int LeastEntry = 4;

    public static CharaSelData makeCharaSelList(byte[]? bytes, int bytesLength)
    {
        CharaSelData list = NewList();
        if (bytes is null || bytesLength <= 0)
        {
            return list;
        }
        var body = new BinaryAdapter(bytes, 0, bytesLength);
        list.m_resultCode = body.readInt32();
        list.m_message = body.readStringS();
        if (list.m_resultCode != 0)
        {
            return list;
        }
        body.skipInt32();
        list.m_isChallengeMap = body.readUByte() == 1;
        int count = body.readCount(LeastEntry);
        TakeSlots(list, body.readInt32());
        if (count == 0)
        {
            return list;
        }
        list.m_charaSelList = new CharaSelOne[count];
        for (int i = 0; i < count; i++)
        {
            list.m_charaSelList[i] = ReadCharacter(body, false);
        }
        list.m_lastPlayerCharacterId = body.readInt32();
        list.m_hash = body.leftSize() > 0 ? body.readString8S() : "";
        if (body.leftSize() > 0)
        {
            int more = body.readInt32();
            Game.recvCharacterSlotCost(body);
            list.m_addSlotNum = Game.enableCharacterAddSlot() ? more : 0;
        }
        return list;
    }

    public static CharaSelData makeCharaSelList3(BinaryAdapter ba)
    {
        CharaSelData list = NewList();
        list.m_resultCode = ba.readInt32();
        list.m_message = ba.readSz2();
        if (list.m_resultCode != 0)
        {
            return list;
        }
        ba.skipInt32();
        list.m_isChallengeMap = ba.readUByte() == 1;
        TakeSlots(list, ba.readInt32());
        int count = ba.readCount(LeastEntry);
        if (count == 0)
        {
            return list;
        }
        list.m_charaSelList = new CharaSelOne[count];
        for (int i = 0; i < count; i++)
        {
            BinaryAdapter.ChunkBlock block = ba.chunkBlockStart();
            list.m_charaSelList[i] = ReadCharacter(ba, true);
            block.end();
        }
        list.m_lastPlayerCharacterId = ba.readInt32();
        list.m_hash = ba.readSz2();
        int added = ba.readInt32();
        Game.recvCharacterSlotCost3(ba);
        list.m_addSlotNum = Game.enableCharacterAddSlot() ? added : 0;
        if (ba.leftSize() > 0)
        {
            ReadBanner(ba, list);
        }
        return list;
    }

    private static CharaSelData NewList() => new() { m_gameUid = Game.getGameUid(), m_slotMax = GameDataSet.CHARACTER_SLOTMAX };

    private static void TakeSlots(CharaSelData list, int slots)
    {
        slots = Math.Clamp(slots, 0, 100); // the game state makes room for so many
        list.m_slotMax = slots;
        Game.setMyCharacterSlotMax(slots);
        GameDataSet.CHARACTER_SLOTMAX = Math.Max(GameDataSet.CHARACTER_SLOTMAX, slots);
    }

    /// <param name="isNew">The form whose entries tell their size.</param>
    private static CharaSelOne ReadCharacter(BinaryAdapter body, bool isNew)
    {
        string Text() => isNew ? body.readSz2() : body.readStringS();
        var one = new CharaSelOne
        {
            m_characterId = body.readInt32(),
            m_name = Text(),
            m_level = body.readInt32(),
            m_exp = body.readInt32(),
            m_sex = body.readInt32(),
            m_classId = body.readInt32(),
            m_face = body.readInt32(),
            m_hairType = body.readInt32(),
            m_hairColor = body.readInt32(),
            m_equip = new EquipOne[body.readCount(LeastEntry)],
        };
        for (int i = 0; i < one.m_equip.Length; i++)
        {
            one.m_equip[i] = isNew ? ReadWorn(body) : ReadOldWorn(body);
        }
        one.m_zoneId = body.readInt32();
        one.m_zoneName = Text();
        one.m_gsId = body.readInt32();
        one.m_zoneIdCM = body.readInt32();
        one.m_zoneNameCM = Text();
        one.m_gsIdCM = body.readInt32();
        one.m_playSec = body.readInt32();
        body.skipInt8();
        one.m_isChallengeMap = body.readUByte() == 1;
        one.m_nameId = Text();
        one.m_needChangeName = body.readUByte();
        if (one.m_needChangeName != 0)
        {
            (one.m_oldName, one.m_name) = (one.m_name, Texts.SELECT_NEEDS_NAME);
        }
        one.m_isNeedChangeName = one.m_needChangeName == 1;
        if (!isNew)
        {
            body.skipString();
        }
        one.m_zoneImageId = body.readInt32();
        one.m_zoneImageIdCM = body.readInt32();
        one.m_skinBaseColor = Graphics.getFloatColorOfColorABGR(body.readInt32());
        one.m_skinShadowColor = Graphics.getFloatColorOfColorABGR(body.readInt32());
        if (!isNew)
        {
            body.skipData(16);
        }
        return one;
    }

    private static EquipOne ReadWorn(BinaryAdapter body)
    {
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        var worn = new EquipOne
        {
            m_equipPoint = body.readInt32(),
            m_attachId = body.readInt32(),
            m_modelId = body.readInt32(),
            m_headFlag = body.readInt8(),
            m_texId = body.readInt32(),
            m_weaponType = body.readInt16(),
            m_ugcResourceName = body.readSz2(),
        };
        block.end();
        return worn;
    }

    private static EquipOne ReadOldWorn(BinaryAdapter body)
    {
        var worn = new EquipOne { m_attachId = body.readInt32(), m_modelId = body.readInt32(), m_texId = body.readInt32() };
        body.skipString();
        worn.m_weaponType = body.readInt16();
        body.skipData(14);
        return worn;
    }

    private static void ReadBanner(BinaryAdapter body, CharaSelData list)
    {
        BinaryAdapter.ChunkBlock block = body.chunkBlockStart();
        list.m_showEventBanner = body.readInt8() == 1;
        list.m_eventBannerImageUrl = ORV_url.replaceUrlHostAndLanguage(body.readSz2(), BootOption.m_appliLanguage);
        list.m_eventBannerJumpUrl = ORV_url.replaceUrlHostAndLanguage(body.readSz2(), BootOption.m_appliLanguage);
        if (block.leftDataSize > 0)
        {
            list.m_adUrlType = (GameDataSet.AdUrlType)body.readInt8();
        }
        block.end();
    }
}

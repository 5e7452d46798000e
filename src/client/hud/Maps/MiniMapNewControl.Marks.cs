/*
 * Brings the marks up to date in one pass, UpdateMarks. Drawn characters and then far ones go
 * through SetIconParam, which makes or reuses a sprite in m_iconObjects and notes its key in
 * m_registeredIds; RemoveStaleMarks destroys the marks whose key was not noted. Party, sight,
 * reward range and tracking have fixed icons instead. Several of these are placed from
 * m_iconArrow, so the arrow must have its position before the pass.
 */
namespace yxMobile;

/// <summary>What stands on the map. A mark is made once for each character and changed only when the character does.</summary>
public sealed partial class MiniMapNewControl
{
    /// <summary>
    /// Bits 16 to 23 of a far character's flags hold its icon kind, and bit 0 marks a quest:
    /// 0x050001 is kind 5 with a quest.
    /// </summary>
    public const int TYPE_FLAG_MASK = 0xFF0000;

    private const int TypeFlagShift = 16, QuestFlag = 1;
    private const int PlayerRise = 7, PictureHalf = 190;
    private const float BlinksPerSecond = 0.75f, LongestBlinkStep = 0.125f, SmallSightScale = 0.6f, BracketScale = 1.5f;

    /// <summary>World units on a map that is not enlarged, and pixels from the own arrow.</summary>
    private const float FarTarget = 1800, TargetArrowDistance = 38;

    /// <summary>By the index of the list of far characters.</summary>
    private static readonly int[] s_farGroups = [GameDataSet.OBJECT_GROUP_PC, GameDataSet.OBJECT_GROUP_MONSTER, GameDataSet.OBJECT_GROUP_NPC];

    /// <summary>
    /// Shared by all instances, but empty between calls of RemoveStaleMarks.
    /// </summary>
    private static readonly List<long> m_removeIconObjectList = new(128);
    private static readonly Vector3 s_bracketOffset = new(1, 1.5f, 0);

    /// <summary>World units of a cell, and pixels of a cell on a map that is not enlarged.</summary>
    private readonly int cellsize = GameDataSet.CellSize, mapchipsize = 6;

    private readonly Vector2 ofspos = new(-3, 3);
    private readonly float iconSize = 0.72f;

    /// <summary>By group id (upper half) and character id.</summary>
    private readonly Dictionary<long, Sprite> m_iconObjects = [];

    /// <summary>
    /// Keys that SetIconParam has met in this pass; emptied at its end.
    /// </summary>
    private readonly HashSet<long> m_registeredIds = [];

    /// <summary>Of shops, in this frame.</summary>
    private readonly List<Node> _signs = [];

    /// <summary>
    /// Only the entries of members met in this frame count; later ones may be old.
    /// </summary>
    private readonly int[] m_partyZoneIdList = new int[PartyIcons];
    private MapWindow _window = MapWindow.Whole;
    private int m_additional_pri_player;
    /// <summary>
    /// Phase of the blinking, from 0 up to but not including 1.
    /// </summary>
    private float m_ptAnimTimer;

    /// <summary>Null for a character without a mark.</summary>
    public Sprite? MarkOf(int groupId, int characterId) => m_iconObjects.GetValueOrDefault(KeyOf(groupId, characterId));

    /// <summary>Where a point of the world lies on the map's picture.</summary>
    public Vector3 MapPosition(Vector3 world) => _window.Magnification * new Vector3(
        ofspos.X + world.X / cellsize * mapchipsize - PictureHalf,
        ofspos.Y - world.Z / cellsize * mapchipsize + PictureHalf,
        0);

    /// <summary>
    /// The cast to uint keeps a negative id out of the upper half, where its sign would overwrite
    /// the group. Group 2 with id 5 gives 0x0000000200000005.
    /// </summary>
    private static long KeyOf(int groupId, int characterId) => (long)groupId << 32 | (uint)characterId;

    /// <summary>
    /// The player and the party are left out because they have icons of their own.
    /// </summary>
    private static bool IsMarkedPlayer(GameDataSet game, int id) => id != game.m_myCharacterId && !game.isPartyMember(id);

    private static bool IsSelected(int monsterId) =>
        Objects.getSelectGroupId() == GameDataSet.OBJECT_GROUP_MONSTER && Objects.getSelectCharacterId() == monsterId;

    private static void Turn(Node icon, float degrees) => icon.LocalEuler = new(0, 0, degrees);

    /// <summary>Degrees clockwise from the map's top.</summary>
    private static float OwnRotation(GameDataSet game)
    {
        if ((game.getMoveBackMode() == 1 && PlayerControlData.IsFixedPadMode)
            || game.m_viewMode is GameDataSet.VIEWMODE_LOCK or GameDataSet.VIEWMODE_FPV or GameDataSet.VIEWMODE_FREE)
        {
            Vector3D forward = game.m_myWorld.m_matrix.m_at;
            // World +Z runs down the map: a forward of (0, 0, 1) gives 180, and one along +X gives
            // 90, which is to the right.
            return 180 - float.RadiansToDegrees(MathF.Atan2(forward.getX(), forward.getZ()));
        }
        // Only this view outside battle renews the stored angle. In the remaining cases the last
        // value stands.
        if (game.m_viewMode == GameDataSet.VIEWMODE_BEHIND && !game.isBattleMode())
        {
            game.setMyMinimapRotate(180 - game.getRotate());
        }
        return game.m_myMinimapRotate;
    }

    /// <summary>
    /// The order matters: PartSigns needs the signs of both kinds of characters, and
    /// RemoveStaleMarks must wait until both have noted their keys.
    /// </summary>
    private void UpdateMarks(GameDataSet game)
    {
        _signs.Clear();
        MarkDrawnCharacters(game);
        for (int list = 0; list < s_farGroups.Length; list++)
        {
            MarkFarCharacters(game, list);
        }
        PartSigns();
        RemoveStaleMarks();
        MarkParty(game);
        MarkDirection(game);
        MarkRewardRange(game);
        MarkTracking(game);
    }

    private void MarkDrawnCharacters(GameDataSet game)
    {
        int shopPriority = MapMark.PRI_VENDER_START;
        for (int i = 0; i < Objects.getCharaListNum(); i++)
        {
            DrawObjectManagerObject one = Objects.getCharaByIndex(i)!;
            (int group, int id, int kind) = (one.m_characterGroupId, one.m_characterId, one.m_minimapIconId);
            // The quest kind is tested before kind > 0, or it would become a shop. Null stands for
            // no mark: for the player, party members, monsters without hit points and persons that
            // cannot be targeted.
            MapMark? mark = !one.isDispMinimap() ? null : group switch
            {
                GameDataSet.OBJECT_GROUP_PC => IsMarkedPlayer(game, id) ? MapMark.Player(m_additional_pri_player) : null,
                GameDataSet.OBJECT_GROUP_MONSTER => one.m_hp > 0 ? MapMark.Monster(kind, IsSelected(id)) : null,
                GameDataSet.OBJECT_GROUP_NPC when kind == StageAdapter.MINIMAP_ICON_QUEST => MapMark.QuestGiver,
                GameDataSet.OBJECT_GROUP_NPC when kind > 0 => MapMark.Shop(kind, ref shopPriority),
                GameDataSet.OBJECT_GROUP_NPC when one.getQuestIcon() != 0 => MapMark.QuestGiver,
                GameDataSet.OBJECT_GROUP_NPC => one.isStateFlag_NoTarget() ? null : MapMark.Villager,
                _ => MapMark.Other,
            };
            SetIconParam(group, id, one.m_nowPos.m_value, mark);
        }
    }

    private void MarkFarCharacters(GameDataSet game, int list)
    {
        int group = s_farGroups[list], shopPriority = MapMark.PRI_VENDER_START;
        foreach (CharaPosManager.CharaPosData one in CharacterPlaces.getCharaPosList(list) ?? [])
        {
            (int id, int kind) = (one.m_characterId, (one.m_flags & TYPE_FLAG_MASK) >> TypeFlagShift);
            // A character that is also drawn has been dealt with in MarkDrawnCharacters. Going on
            // here would overwrite its mark, or give one to a character that was refused it there.
            if ((one.m_flags & CharaPosManager.DeadFlag) != 0 || Objects.getChara(group, id) is not null)
            {
                continue;
            }
            // Persons reach the last two arms, since the list holds only three groups.
            SetIconParam(group, id, one.m_nowPos.m_value, group switch
            {
                GameDataSet.OBJECT_GROUP_PC => IsMarkedPlayer(game, id) ? MapMark.Player(m_additional_pri_player) : null,
                GameDataSet.OBJECT_GROUP_MONSTER => MapMark.Monster(kind, IsSelected(id)),
                _ when kind == StageAdapter.MINIMAP_ICON_QUEST || (one.m_flags & QuestFlag) != 0 => MapMark.QuestGiver,
                _ => kind > 0 ? MapMark.Shop(kind, ref shopPriority) : MapMark.Villager,
            });
        }
    }

    private void SetIconParam(int groupId, int characterId, Vector3 pos, MapMark? look)
    {
        // The key is not noted, so a mark left from an earlier frame is removed at the end of the
        // pass.
        if (look is not { } mark)
        {
            return;
        }
        long key = KeyOf(groupId, characterId);
        Sprite? sprite = MarkOf(groupId, characterId);
        if (sprite is null)
        {
            m_iconObjects[key] = sprite = m_markListRoot.Add("Mark").Sprite("");
            sprite.Node.LocalScale = new(iconSize);
        }
        // Picture and size change only with the name; place, colour and depth are set each time.
        if (sprite.SpriteName != mark.Sprite)
        {
            sprite.SpriteName = mark.Sprite;
            sprite.SizeToPicture();
            sprite.Node.LocalScale = new(iconSize);
        }
        // Set anew from the world, so the shifts that PartSigns made in the last frame do not add
        // up.
        sprite.Node.LocalPosition = MapPosition(pos);
        (sprite.Colour, sprite.Depth) = (mark.Colour, mark.Priority);
        m_registeredIds.Add(key);
        if (mark.Priority is >= MapMark.PRI_VENDER_START and <= MapMark.PRI_VENDER_END)
        {
            _signs.Add(sprite.Node);
        }
    }

    /// <summary>Shops of a town stand close to each other: their signs give way until none lies on another.</summary>
    private void PartSigns()
    {
        const int Passes = 12;
        const float Room = 24;
        // Parting one pair can push a sign onto a third, hence the repeats. Twelve passes limit
        // the work, and in a dense crowd some overlap may remain.
        for (int pass = 0; pass < Passes; pass++)
        {
            for (int i = 0; i < _signs.Count; i++)
            {
                for (int k = i + 1; k < _signs.Count; k++)
                {
                    Vector3 way = _signs[k].LocalPosition - _signs[i].LocalPosition;
                    float apart = way.Length();
                    if (apart < Room)
                    {
                        // Signs less than 1 apart give no usable direction, and at 0 the division
                        // would fail, so they part along X.
                        way = apart < 1 ? Vector3.UnitX : way / apart;
                        // Each sign takes half of what is missing: two that are 10 apart move 7
                        // each and end up 24 apart.
                        _signs[i].LocalPosition -= way * ((Room - apart) / 2);
                        _signs[k].LocalPosition += way * ((Room - apart) / 2);
                    }
                }
            }
        }
    }

    private void RemoveStaleMarks()
    {
        foreach (long key in m_iconObjects.Keys)
        {
            if (!m_registeredIds.Contains(key))
            {
                m_removeIconObjectList.Add(key);
            }
        }
        foreach (long key in m_removeIconObjectList)
        {
            // The key was just read from this dictionary, so a mark is found.
            m_iconObjects.Remove(key, out Sprite? mark);
            Scene.Destroy(mark!.Node);
        }
        m_removeIconObjectList.Clear();
        m_registeredIds.Clear();
    }

    /// <summary>Members beyond the number of icons have no mark.</summary>
    private void MarkParty(GameDataSet game)
    {
        PlayerDataSet[] members = game.m_partyMemberInfo ?? [];
        // The step is capped, so a long frame does not make the phase jump: 0.1 s adds 0.075, a
        // whole second only 0.125. One blink takes about 1.33 s.
        m_ptAnimTimer = members.Length == 0 ? 0 : (m_ptAnimTimer + Math.Min(BlinksPerSecond * FrameTime.Delta, LongestBlinkStep)) % 1;
        int others = 0, ownZone = 0;
        foreach (PlayerDataSet member in members)
        {
            if (member.GetCharacterID() == game.m_myCharacterId)
            {
                // The player's own entry only tells the zone with which the others are compared.
                ownZone = member.zoneId;
            }
            else if (others < PartyIcons)
            {
                m_partyZoneIdList[others] = member.zoneId;
                Sprite icon = m_iconParty[others++];
                // With X and Z both 0 the icon keeps its former place and colour.
                if (member.GetPosX() != 0 || member.GetPosZ() != 0)
                {
                    icon.Node.LocalPosition = MapPosition(new Vector3(member.GetPosX(), 0, member.GetPosZ()));
                    // The sine rises from 0 to 1 at half the phase and falls back, so the colour
                    // swells and fades without a jump.
                    icon.Colour = Colour.Mix(Colour.Black, Tones.Map.Party, MathF.Sin(MathF.PI * m_ptAnimTimer));
                }
            }
        }
        for (int i = 0; i < PartyIcons; i++)
        {
            // A member in another zone has no icon, and without an own entry ownZone stays 0 and
            // hides them all.
            m_iconParty[i].Node.Active = i < others && ownZone != 0 && m_partyZoneIdList[i] == ownZone;
        }
    }

    private void MarkDirection(GameDataSet game)
    {
        const int SightPointsAt = 45;
        float rotation = OwnRotation(game);
        // OwnRotation counts clockwise and Turn the other way, hence the minus.
        Turn(m_iconArrow, -rotation);
        Turn(m_iconArrowStatic, -rotation);
        Turn(m_iconSight, SightPointsAt - game.getCameraRotate());
        m_iconSight.LocalPosition = m_iconArrow.LocalPosition;
        m_iconSight.LocalScale = new(m_mapType == MiniMapType.BigMap ? iconSize : SmallSightScale);
    }

    private void MarkRewardRange(GameDataSet game)
    {
        // Null on the small map, which switches the range off there.
        GuiManager? settings = m_mapType == MiniMapType.BigMap ? GuiManager.guiManagerInstance() : null;
        m_iconRange.Node.Active = settings is not null && (game.m_partyMemberInfo is { Length: > 0 } || settings.m_showPartyRewordRange)
            && !game.isWorldEventZone();
        if (m_iconRange.Node.Active)
        {
            // Twice the distance, turned into cells, pixels and then the window's scale: a
            // distance of 10 cells at magnification 2 gives 2 × 10 × 6 × 2 = 240.
            int across = (int)(2f * settings!.m_partyRewardDistance / cellsize * mapchipsize * _window.Magnification);
            m_iconRange.At(m_iconArrow.LocalPosition.X, m_iconArrow.LocalPosition.Y, across, across);
        }
    }

    private void MarkTracking(GameDataSet game)
    {
        if (game.m_myStatus is not { } status || !status.IsTrackingPos())
        {
            m_iconKakko.Active = m_iconTargetArrow.Active = false;
            return;
        }
        // A target that is among the drawn characters is followed live; otherwise the position
        // kept in the status serves.
        Vector3 target = Objects.getChara(status.GetTrackingTargetGroupId(), status.GetTrackingTargetCharacterId())?.m_nowPos.m_value
            ?? new(status.GetTrackingTargetPosX(), 0, status.GetTrackingTargetPosZ());
        m_iconKakko.Active = true;
        m_iconKakko.LocalPosition = MapPosition(target) + s_bracketOffset;

        // Height is dropped, because the map is flat and a high target would seem farther away.
        Vector3 way = (target - game.m_myPos.m_value) with { Y = 0 };
        // The limit shrinks as the map grows, so it stays the same length on the map: 1800 at
        // magnification 1, 900 at 2.
        m_iconTargetArrow.Active = way.Length() > FarTarget / _window.Magnification;
        if (m_iconTargetArrow.Active)
        {
            // The vector is longer than the limit here, so it cannot be zero.
            way = Vector3.Normalize(way);
            m_iconTargetArrow.LocalPosition = m_iconArrow.LocalPosition + TargetArrowDistance * new Vector3(way.X, -way.Z, 0);
            // A target towards +Z lies below the own arrow and gives 0 degrees; one towards +X
            // lies to the right and gives 90.
            Turn(m_iconTargetArrow, 90 - float.RadiansToDegrees(MathF.Atan2(way.Z, way.X)));
        }
    }
}

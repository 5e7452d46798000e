/*
 * Runs through the name boards once a frame. draw3DCharacterNameBillboard gets a record for each
 * board, from OwnRecord for the player and OthersRecord for the rest, then sets cast bar, place,
 * height and balloons, and leaves names and bars to update3DCharacterNameBillboard. A null record
 * skips the board. The NameRules are made once from the flags and shared by all boards of the
 * frame.
 */
namespace gameMainParts;

/// <summary>Each frame every name board is put over its character and told what to show.</summary>
public sealed partial class AttackKeepAndEffect
{
    /// <summary>On smaller screens boards keep their size farther away.</summary>
    private const float LargeScreenScale = 1.5f;
    private const int OverModel = 5;
    private const int FirstPersonBoardAhead = 50, FirstPersonBoardHeight = 30, BelowNpcName = 10;

    /// <summary>
    /// Refilled each frame and cleared at its end, so that no list is allocated per frame and no
    /// board is held in between.
    /// </summary>
    private readonly List<CharacterNameBB> ms_characterNameBBsWork = [];
    private CharacterNameBBList? m_charaNameBBList;

    public CharacterNameBB? getCharacterNameBB(int characterGroupId, int characterId) => m_charaNameBBList?.GetCharacterNameBB(characterGroupId, characterId);

    /// <returns>Whose name lies under a pixel; null for nobody's.</returns>
    public CharacterNameBB? NameAt(Vector2 pixel) => m_charaNameBBList?.NameAt(pixel);

    public bool isEnable3DNameBillboard() => m_charaNameBBList is not null;

    public bool isShowNameBBFixedSize() => LayoutObject.AdjustBaseScale < LargeScreenScale;

    public void draw3DCharacterNameBillboard(int dcFlags)
    {
        if (m_charaNameBBList is null)
        {
            return;
        }
        // All balloons are hidden first and shown again board by board, so those of skipped boards
        // stay hidden.
        Balloons.hideAll();
        var rules = new NameRules(dcFlags);
        bool isCutscenePlaying = IsCutscenePlaying;
        bool showsBalloons = !rules.HidesAll && Options.isShowChatBalloon();

        m_charaNameBBList.GetCharacterNameBBList(ms_characterNameBBsWork);
        foreach (CharacterNameBB board in ms_characterNameBBsWork)
        {
            (int group, int id) = (board.CharacterGroupId, board.CharacterId);
            if ((IsMe(group, id) ? OwnRecord(board) : OthersRecord(board, isCutscenePlaying)) is not { } ob)
            {
                continue;
            }
            // Called even when everything is hidden, because ShowOwnCast also ends the cast and
            // starts the cool-down. Moving the HidesAll test in front would stop that.
            bool casts = ob.m_isMe ? ShowOwnCast(board) : ShowOthersCast(board, ob);
            board.SetEnableSkillCastBar(casts && !rules.HidesAll);

            board.BasePosition = ob.m_nowPos.m_value.Mirrored();
            // A name height of 0 means none is given; a model 170 high then gets 175.
            board.NameHeight = ob.m_nameHeight != 0 ? ob.m_nameHeight : ob.m_height + OverModel;
            board.FrontOffset = 0;
            // The record's scale is in percent: 100 gives 1.
            board.ModelScale = ob.m_scale / 100f;
            bool showsNames = rules.NamesGroup(group);
            board.SetChatBalloonShowName(showsNames, showsNames);
            board.SetActionBalloonShowName(showsNames);
            Balloons.setShow(group, id, showsBalloons && board.isSeeChatBalloon());

            update3DCharacterNameBillboard(board, ob, rules);
        }
        ms_characterNameBBsWork.Clear();
    }

    /// <returns>A record that is good until the frame ends.</returns>
    public PlayerObjectInfo makeMyCharacterPlayerObjectInfo()
    {
        PlayerDataSet status = Game.m_myStatus;
        // Taken from the pool in Mem, so it must not be kept beyond the frame.
        PlayerObjectInfo me = Mem.PlayerObjectInfo.alloc();
        me.m_isMe = true;
        me.m_characterGroupId = Player;
        me.m_characterId = Game.m_myCharacterId;
        me.m_nowPos.set(Game.m_myPos);
        me.m_height = Game.m_myCharacter?.getHeight() ?? 0;
        // Without a character the scale is 100 percent, the normal size, and the height 0.
        me.m_scale = Game.m_myCharacter?.getScale() ?? 100;
        me.m_nameHeight = Game.m_myNameHeight;
        me.m_name = status.GetName();
        me.m_title = Game.m_myTitle;
        me.m_guildId = status.guildId;
        me.m_guildName = status.guildName;
        me.m_guildIconUrl = status.guildIconUrl;
        me.m_platformViewId = status.GetPlatformViewId();
        me.m_pvpPlayerType = status.pvpPlayerType;
        me.m_pvpTeamId = status.pvpTeamId;
        me.m_nowhp = Game.getMyHp();
        me.m_maxhp = Game.getMyMaxHp();
        me.m_GMStatusFlags = Game.m_myGMStatusFlags;
        return me;
    }

    /// <summary>
    /// Leaves the skill cast bar alone: the loop sets it separately, and OthersRecord switches it
    /// off itself.
    /// </summary>
    private static void hide3DBillboard(CharacterNameBB cnbb)
    {
        cnbb.SetEnableNameGroup(false);
        cnbb.SetEnableHpBar(false);
        cnbb.SetBuffList(null, 0);
        cnbb.SetTargetActionIcon(-1);
    }

    /// <summary>Where the own head is not seen, the board moves to where its balloons are.</summary>
    private PlayerObjectInfo OwnRecord(CharacterNameBB board)
    {
        PlayerObjectInfo me = makeMyCharacterPlayerObjectInfo();
        bool choosing = Game.m_subTargetMode is >= GameDataSet.SUBTGT_MODE_SKILL and <= GameDataSet.SUBTGT_MODE_COMMAND
            && Game.m_subTargetUseName.Length > 0;
        // Runs each frame that the own board is handled, so the text also goes away once no target
        // is being chosen.
        MainScreen.Instance?.SetSkillNameText(choosing, choosing ? Game.m_subTargetUseName : "");
        if (Game.m_viewMode == GameDataSet.VIEWMODE_FPV)
        {
            // In first person the board is moved 50 along the camera's view, at a fixed height.
            // Mirrored brings the camera's direction into the coordinates of the record.
            me.m_nowPos.m_value += MainCameraUtil.getMainCameraForward().Mirrored() * FirstPersonBoardAhead;
            me.m_nameHeight = FirstPersonBoardHeight;
        }
        else if (Game.m_viewMode == GameDataSet.VIEWMODE_EVENT && Objects.getSelect() is { } partner && partner.isNPC()
            && board.isShowLevelUpEffectBalloon())
        {
            // In the event view a level-up balloon is shown at the NPC spoken to, at its goal
            // position.
            me.m_nowPos.set(partner.m_GoalPos);
            // A height of 0 is not lowered, as the caller takes 0 for none given and uses the
            // model's height instead. 30 becomes 20.
            me.m_nameHeight -= me.m_nameHeight >= 1 ? BelowNpcName : 0;
        }
        return me;
    }

    /// <returns>Null when the character is not drawn.</returns>
    private PlayerObjectInfo? OthersRecord(CharacterNameBB board, bool isCutscenePlaying)
    {
        if (Objects.getObject(board.CharacterGroupId, board.CharacterId) is not { } dobj)
        {
            return null;
        }
        if (!Objects.checkDraw(dobj, isCutscenePlaying))
        {
            // The caller skips this board, so everything that it would have refreshed is switched
            // off here.
            hide3DBillboard(board);
            board.SetEnableSkillCastBar(false);
            board.ShowsWords = false;
            return null;
        }
        board.ShowsWords = true;
        // The squared distance is measured from the camera, not from the player.
        return Objects.convertToPlayerObjectInfo(dobj, dobj.calcDist2(Game.m_myCamera.m_cameraPos, 0));
    }
}

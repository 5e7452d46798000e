using static observer.IModeGameMainObserverDCF;

namespace gameMainParts;

/// <summary>
/// Decides for one frame whose board and whose name show: by the player's options, by what the frame is for (play, a cut-scene, a photograph),
/// and by who is targeted. Made anew for every frame.
/// </summary>
public readonly struct NameRules
{
    public const float MAX_NAME_RANGE_NORMAL = 1500, MAX_NAME_RANGE_NEAR = 1200;
    public const int ADD_NAME_RANGE_MIN = 0, ADD_NAME_RANGE_MAX = 500, ADD_NAME_RANGE_STEP = 100;

    private const int Player = GameDataSet.OBJECT_GROUP_PC, Monster = GameDataSet.OBJECT_GROUP_MONSTER, Npc = GameDataSet.OBJECT_GROUP_NPC;

    private readonly int _flags;

    /// <summary>The bits of the groups that show without being targeted.</summary>
    private readonly int _groups;
    private readonly bool _mayNameMe, _mayNameOthers;

    /// <param name="dcFlags">The DCF flags of the frame.</param>
    public NameRules(int dcFlags)
    {
        _flags = dcFlags;
        bool isMovie = Game.isGMMovieMode();
        bool showsPlayers = !Has(DCF_UI_HIDE) || (isMovie && !Has(DCF_NONAME | DCF_PCNONAME));
        _groups = (showsPlayers && Options.isDispNamePC() ? Player : 0) | (Options.isDispNameMonster() ? Monster : 0) | (Options.isDispNameNPC() ? Npc : 0);
        _mayNameOthers = !Has(DCF_NONAME) && (!Has(DCF_NOMYCHARA) || isMovie) && (Game.m_myGMStatusFlags & GameDataSet.GMFLAG_MOVIE) == 0;
        _mayNameMe = _mayNameOthers && !Has(DCF_NOMYCHARA) && showsPlayers && Options.isDispNameMyChara();
        ShowsGM = Game.isEnableGMMenu && !Has(DCF_NOMYCHARA | DCF_UI_HIDE | DCF_NONAME)
            && (Game.m_myGMStatusFlags & (GameDataSet.GMFLAG_MOVIE | GameDataSet.GMFLAG_NOTAGSHOW)) == 0;
        HidesAll = Has(DCF_CUTSCENE | DCF_CUTSCENE_FADE) || Game.IsScreenShotMode;
        DrawObjectManagerObject? target = Objects.getSelect();
        Target = (target?.m_characterGroupId ?? 0, target?.m_characterId ?? 0);
        SubTarget = (Game.m_subTargetGroup, Game.m_subTargetId);
    }

    public (int Group, int Id) Target { get; }

    public (int Group, int Id) SubTarget { get; }

    /// <summary>Titles tell what only game masters may see.</summary>
    public bool ShowsGM { get; }

    /// <summary>For a cut-scene or a photograph.</summary>
    public bool HidesAll { get; }

    private static bool IsOwnBodyDrawn => Game.m_viewMode != GameDataSet.VIEWMODE_FPV && Game.m_myCamera.m_isDrawMe
        && Game.m_ScreenShotControl.isDrawMyChara() && !Game.m_myCharaShadowOnly;

    public static bool HasGMTag(PlayerObjectInfo ob) => (ob.m_GMStatusFlags & GameDataSet.GMFLAG_TAG) != 0;

    public bool Has(int flags) => (_flags & flags) != 0;

    /// <summary>While a sub-target is chosen, the target has no mark.</summary>
    public bool IsTarget(PlayerObjectInfo ob) => SubTarget.Id == 0 && (ob.m_characterGroupId, ob.m_characterId) == Target;

    public bool IsSubTarget(PlayerObjectInfo ob) => SubTarget.Id != 0 && (ob.m_characterGroupId, ob.m_characterId) == SubTarget;

    /// <summary>Whether the frame has names for characters of a group at all. Balloons ask nothing else before they name their speaker.</summary>
    public bool NamesGroup(int group) => !Has(DCF_NONAME) && !(group == Player && Has(DCF_PCNONAME));

    /// <summary>Whether the board shows, with or without the name.</summary>
    public bool ShowsBoard(PlayerObjectInfo ob)
    {
        bool isTarget = IsTarget(ob), isTargeted = isTarget || IsSubTarget(ob);
        if (HidesAll || !NamesGroup(ob.m_characterGroupId) || ob.m_noNameBB || IsOutOfReach(ob)
            || (ob.m_isMe && !IsOwnBodyDrawn))
        {
            return false;
        }
        bool isWanted = isTargeted || ob.m_isMe || ob.m_alwaysShowName || IsOfShownGroup(ob) || (ob.m_characterGroupId == Player && HasGMTag(ob));
        return isWanted && (isTargeted || IsInRange(ob)) && (isTarget || !Game.m_myCamera.m_isTargetNameOnly);
    }

    /// <summary>Whether the board may have an HP bar, and a player's board a name.</summary>
    public bool MayName(PlayerObjectInfo ob) => ob.m_isMe ? _mayNameMe : _mayNameOthers;

    /// <summary>Whether a board that shows bears the name, with title and guild.</summary>
    public bool ShowsName(PlayerObjectInfo ob) => (ob.m_characterGroupId != Player || MayName(ob)) && !IsFought(ob);

    /// <summary>The enemy in a fight, of whom the main screen tells.</summary>
    public bool IsFought(PlayerObjectInfo ob) => Game.isBattleMode() && (ob.m_characterGroupId, ob.m_characterId) == Target && ob.m_characterGroupId switch
    {
        Monster => !MainCameraUtil.isEnableOculusRift(),
        Player => ob.m_enableAttackTo && !Game.isPartyMember(ob.m_characterId),
        _ => false,
    };

    private static bool IsInRange(PlayerObjectInfo ob)
    {
        float range = Game.isNearNameRange() ? MAX_NAME_RANGE_NEAR
            : MAX_NAME_RANGE_NORMAL + Math.Clamp(Options.getNameBBShowAddRange(), ADD_NAME_RANGE_MIN, ADD_NAME_RANGE_MAX);
        return ob.m_fDist2 <= range * range;
    }

    /// <summary>Whom nobody can target has no board, but for players where players fight each other.</summary>
    private static bool IsOutOfReach(PlayerObjectInfo ob) => ob.m_dobj?.isStateFlag_NoTarget() == true
        && !(ob.m_characterGroupId == Player && Game.isPvpZone() && Options.isDispNamePvpOtherPC() && Options.isDispNamePC());

    /// <summary>Members of the party and of guilds have options of their own.</summary>
    private bool IsOfShownGroup(PlayerObjectInfo ob) => (_groups & ob.m_characterGroupId) != 0
        || (ob is { m_characterGroupId: Player, m_isMe: false }
            && ((Options.isDispNamePartyMember() && Game.isPartyMember(ob.m_characterId))
                || (ob.m_guildId.Length > 0 && Options.getDispNameGuildMember() != 0)));
}

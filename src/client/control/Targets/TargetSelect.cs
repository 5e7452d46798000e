namespace gameMainParts;

/// <summary>Decides which character of the world is selected. The selection itself is kept by the <see cref="DrawObjectManager"/>. Main thread.</summary>
/// <remarks>A <c>groupViewId</c> has a bit for each group. <c>checkAlive</c> is above 0 for the living, below 0 for the dead, 0 for both.</remarks>
public sealed partial class TargetSelect : IModeGameMainObserver
{
    public const float NEXT_TARGET_LIMIT_RANGE = 1000, TARGET_LIMIT_RANGE = 1000, AUTO_TARGET_LIMIT_RANGE = 1000;
    public const float NPCTALK_TARGET_LIMIT_RANGE = 250, PCSTATUS_TARGET_LIMIT_RANGE = 400;
    public const float BATTLE_TARGET_LIMIT_RANGE = 400, BATTLE_TARGET_RELEASE_RANGE = 600;

    private const int Players = GameDataSet.OBJECT_GROUP_PC, Monsters = GameDataSet.OBJECT_GROUP_MONSTER, Npcs = GameDataSet.OBJECT_GROUP_NPC;
    private const int Living = 1, LivingOrDead = 0;
    private const int MostCandidates = 100;

    /// <summary>The result of the last query: characters with their squared distances, nearest first.</summary>
    private static readonly List<Util.QSData> ms_qdata = [];

    private static int AutoTargetGroups => Monsters | Npcs | (Game.m_enableAutoTargetPlayer ? Players : 0);

    public void cleanup() => m_nPT_CurrIndex_Sel = -1;

    /// <summary>An opponent that stands close turns to the player.</summary>
    public void proceed(float flameTime)
    {
        const float Close = 200;
        if (Game.isBattleMode() && Objects.getSelect() is { } target && GameDataSet.IsRange(Game.m_myPos, target.m_nowPos, Close))
        {
            target.setAttackStopDir(flameTime, Game.m_myPos);
        }
    }

    public void exit()
    {
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
    }

    /// <summary>Selects the nearest fitting character in front of the own one, unless the player has chosen one. Whom the followed quest asks for goes first.</summary>
    /// <remarks>
    /// Members of the party stand close by at any time, so they count only where there is nobody to fight or to talk to.
    /// Other players who cannot be fought give way only to whom the action key reaches.
    /// </remarks>
    public void autoSelectTarget()
    {
        Query(AutoTargetGroups, Living, AUTO_TARGET_LIMIT_RANGE, checkNoTouch: true, facing: Game.m_myWorld.m_matrix.m_at);
        Util.QSData? other = ms_qdata.Find(static candidate => FitsAutomatically(candidate, out DrawObjectManagerObject one) && !one.isPC());
        bool isReached = other?.m_sort <= BATTLE_TARGET_LIMIT_RANGE * BATTLE_TARGET_LIMIT_RANGE;
        DrawObjectManagerObject? chosen = null;
        foreach (Util.QSData candidate in ms_qdata)
        {
            bool fits = FitsAutomatically(candidate, out DrawObjectManagerObject character)
                && !(other is not null && character.isPC() && !character.isEnableAttackTo() && (isReached || Game.isPartyMember(character.m_characterId)));
            if (fits && (chosen is null || (character.m_characterGroupId == Npcs && IsTracked(character))))
            {
                chosen = character;
            }
        }
        Objects.setSelect(chosen?.m_characterGroupId ?? 0, chosen?.m_characterId ?? 0, userSelect: false);
    }

    /// <summary>Drops the player's choice, or makes the automatic or the nearest target the player's choice.</summary>
    [Spare]
    public void selectTarget()
    {
        if (Objects.getSelect() is { } current)
        {
            Choose(Objects.isUserSelect() ? null : new(current));
            return;
        }
        Objects.changeNearSelectUseDC(DrawObjectManager.SORTLIST_MYPOS, limitAng: -1, TARGET_LIMIT_RANGE, AutoTargetGroups, Living,
            checkNoTarget: true, checkNoTouch: true);
        TellWhenNothingSelected(Game.m_enableAutoTargetPlayer ? Texts.MES_INDEX_SP_31400 : Texts.MES_INDEX_SP_31401);
    }

    public bool isEnableActionRange() => IsWithin(Objects.getSelectGroupId() == Npcs ? NPCTALK_TARGET_LIMIT_RANGE : BATTLE_TARGET_LIMIT_RANGE);

    public bool isEnableAttack() =>
        Objects.getSelect() is { } target && (target.m_characterGroupId == Monsters ? !target.isMonsterLockedState() : target.isEnableAttackTo());

    /// <returns>True while the battle may go on.</returns>
    public bool isBattleReleaseDistance() => IsWithin(BATTLE_TARGET_RELEASE_RANGE);

    /// <returns>The monster that the followed quest asks for, else the nearest; only those with unbroken ground on the way count.</returns>
    public DrawObjectManagerObject? searchNearMonster(float range = TARGET_LIMIT_RANGE)
    {
        List<DrawObjectManagerObject> monsters = [];
        Vector3D me = Game.m_myPos;
        Objects.getNearAroundGroupObjectOne(monsters, me, Monsters, range, Living, checkNoTarget: true, checkNoTouch: true);
        monsters.RemoveAll(monster => CameraControlData.hitTestWall(me.m_value.Mirrored(), monster.m_nowPos.m_value.Mirrored(), out _));
        return monsters.Find(IsTracked) ?? monsters.MinBy(monster => monster.calcDist(me, 0));
    }

    private static bool IsWithin(float range) => Objects.getSelect()?.calcAttackDist(Game.m_myPos, Game.m_myModelAddBattleRadiusXZ) <= range;

    private static bool FitsAutomatically(Util.QSData candidate, out DrawObjectManagerObject character)
    {
        character = (DrawObjectManagerObject)candidate.m_param!;
        return character.m_characterGroupId switch
        {
            Players => candidate.m_sort <= PCSTATUS_TARGET_LIMIT_RANGE * PCSTATUS_TARGET_LIMIT_RANGE,
            Npcs => candidate.m_sort <= NPCTALK_TARGET_LIMIT_RANGE * NPCTALK_TARGET_LIMIT_RANGE,
            Monsters => !character.isMonsterLockedState(),
            _ => true,
        };
    }

    private static bool IsTracked(DrawObjectManagerObject character)
    {
        PlayerDataSet me = Game.m_myStatus;
        return me.IsTrackingQuest() && me.GetTrackingTargetGroupId() == character.m_characterGroupId
            && me.GetTrackingTargetCharacterId() == character.m_characterId;
    }

    /// <param name="facing">Leaves out what is behind; null looks all around.</param>
    private static bool Query(int groupViewId, int checkAlive, float range, bool checkNoTouch, Vector3D? facing = null)
    {
        ms_qdata.Clear();
        return Objects.getNearGroupObjectUseDC(
            DrawObjectManager.SORTLIST_MYPOS, ms_qdata, facing, limitAng: -1, range, groupViewId, MostCandidates, checkAlive,
                checkNoTarget: true, checkNoTouch);
    }

    /// <param name="choice">Null clears the selection.</param>
    private static void Choose(SelectObject? choice) => Objects.setSelect(choice?.m_groupId ?? 0, choice?.m_characterId ?? 0, userSelect: true);

    private static void TellWhenNothingSelected(string text)
    {
        if (Objects.getSelect() is null)
        {
            Attacks.setDispText(text, r: 255, g: 255, b: 0, time: 1000, bFlag: false);
        }
    }
}

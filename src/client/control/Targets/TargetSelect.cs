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

    /// <summary>Who becomes the automatic target before whom; among equals, the nearest.</summary>
    private enum Claim
    {
        None,

        /// <summary>Another player, whom one can only look at.</summary>
        PassesBy,
        Usual,

        /// <summary>A person whom the followed quest asks for, or who waits for a report.</summary>
        Quest,
    }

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

    /// <summary>
    /// Selects the nearest fitting character in front of the own one, unless the player has chosen one. While the player stands, the one
    /// that is marked stays marked, whoever strolls past, as long as it can be reached.
    /// </summary>
    public void autoSelectTarget()
    {
        Query(AutoTargetGroups, Living, AUTO_TARGET_LIMIT_RANGE, checkNoTouch: true, facing: Game.m_myWorld.m_matrix.m_at);
        DrawObjectManagerObject? marked = Walker.isWalk() || !isEnableActionRange() ? null : Objects.getSelect(), chosen = null;
        Claim best = Claim.None;
        foreach (Util.QSData candidate in ms_qdata)
        {
            var character = (DrawObjectManagerObject)candidate.m_param!;
            Claim claim = ClaimOf(character, candidate.m_sort);
            if (claim > best || (claim == best && claim != Claim.None && character == marked))
            {
                (best, chosen) = (claim, character);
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

    /// <returns>Whom the followed quest asks for, or who waits for a report, within reach of a talk; also behind the player's back.</returns>
    public DrawObjectManagerObject? FindQuestPerson()
    {
        Query(Npcs, Living, NPCTALK_TARGET_LIMIT_RANGE, checkNoTouch: true);
        return ms_qdata.Find(static near => ClaimOf((DrawObjectManagerObject)near.m_param!, near.m_sort) == Claim.Quest)?.m_param as DrawObjectManagerObject;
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

    /// <param name="distanceSquared">From the player.</param>
    private static Claim ClaimOf(DrawObjectManagerObject character, int distanceSquared)
    {
        const int QuestFulfilled = 4;
        return character.m_characterGroupId switch
        {
            Players => distanceSquared > PCSTATUS_TARGET_LIMIT_RANGE * PCSTATUS_TARGET_LIMIT_RANGE ? Claim.None
                : character.isEnableAttackTo() ? Claim.Usual : Claim.PassesBy,
            Npcs => distanceSquared > NPCTALK_TARGET_LIMIT_RANGE * NPCTALK_TARGET_LIMIT_RANGE ? Claim.None
                : character.m_questIcon == QuestFulfilled || IsTracked(character) ? Claim.Quest : Claim.Usual,
            Monsters when character.isMonsterLockedState() => Claim.None,
            _ => Claim.Usual,
        };
    }

    private static bool IsWithin(float range) => Objects.getSelect()?.calcAttackDist(Game.m_myPos, Game.m_myModelAddBattleRadiusXZ) <= range;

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
